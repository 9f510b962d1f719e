using Varnok.Engine;

namespace Varnok;

/// <summary>Three ways to get on in the game, each on its tab. What stands on the tabs is the template's.</summary>
public class WindowAchievmentSarvane : Window
{
    public enum TabType
    {
        Quests = 0,
        Boosts = 1,
        Member = 2,
    }

    public Button? btnQuests;
    public SceneObject? imgTabQuestsActive;
    public SceneObject? imgTabQuestsPassive;
    public SceneObject? ctrQuestsElements;

    public Button? btnBoosts;
    public SceneObject? imgTabBoostsActive;
    public SceneObject? imgTabBoostsPassive;
    public SceneObject? ctrBoostsElements;

    public Button? btnMember;
    public SceneObject? imgTabMemberActive;
    public SceneObject? imgTabMemberPassive;
    public SceneObject? ctrMemberElements;

    public override void Init()
    {
        base.Init();
        btnQuests?.Click += OnQuestsTabClick;
        btnBoosts?.Click += OnBoostsTabClick;
        btnMember?.Click += OnMemberTabClick;
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        SetActiveTab(TabType.Member);
    }

    public void SetActiveTab(TabType tab)
    {
        if (!Enum.IsDefined(tab)) return;
        SetTabBoostsState(tab == TabType.Boosts);
        SetTabMemberState(tab == TabType.Member);
        SetTabQuestsState(tab == TabType.Quests);
    }

    public void OnQuestsTabClick() => SetActiveTab(TabType.Quests);

    public void OnBoostsTabClick() => SetActiveTab(TabType.Boosts);

    public void OnMemberTabClick() => SetActiveTab(TabType.Member);

    public void SetTabQuestsState(bool on) => SetTab(on, imgTabQuestsActive, imgTabQuestsPassive, ctrQuestsElements);

    public void SetTabBoostsState(bool on) => SetTab(on, imgTabBoostsActive, imgTabBoostsPassive, ctrBoostsElements);

    public void SetTabMemberState(bool on) => SetTab(on, imgTabMemberActive, imgTabMemberPassive, ctrMemberElements);

    private static void SetTab(bool on, SceneObject? active, SceneObject? passive, SceneObject? elements)
    {
        active?.SetActive(on);
        passive?.SetActive(!on);
        elements?.SetActive(on);
    }
}
