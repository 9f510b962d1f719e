using System.Collections;
using Varnok.Engine;
using Varnok.UI.PENTRIX;

namespace Varnok;

/// <summary>Presents a creature that the player has for the first time. It stays until it is closed.</summary>
public class WindowNewUnitPentrix : Window
{
    /// <summary>After this creature the player is told what gems are for.</summary>
    private const long GemsLevel = 4;

    public Text? unitName;
    public Image? unitIcon;
    public RectTransform? iconGradesPlacer;
    public Button? additionalCloseButton;

    private readonly List<ItemUnitGradeIcon> _gradeIcons = [];
    private DataUnitPentrix? _unit;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (ToClose) base.Reaction(message, parameters);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _unit = parameters.Get<DataUnitPentrix>();
        UpdateData();
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        if (_unit == null) return;
        ExtensionsBase.Reaction(StaticType.UI, Message.WindowClosed);
        if (_unit.Level == GemsLevel) Coroutines?.StartStaticCoroutine(this, TellOfGems());
        _unit = null;
    }

    public void UpdateData()
    {
        if (_unit?.Reference is not { } row) return;
        unitName?.Value = row.Name.Translate();
        unitIcon.Show(row.Icon);
        if (iconGradesPlacer == null || GetDatas<DataUnitsPentrix>(ReferenceType.Units)?.GetUnitsByEpoch(row.epoch) is not { } units) return;
        for (var i = 0; i < Math.Max(units.Count, _gradeIcons.Count); i++)
        {
            if (i >= _gradeIcons.Count)
            {
                if (UIItemType.ItemUnitGradeIcon.Create<ItemUnitGradeIcon>(iconGradesPlacer, units[i], units[i] == _unit, i == units.Count - 1) is { } grade) _gradeIcons.Add(grade);
                continue;
            }

            // Before the branch is chosen an epoch shows fewer.
            _gradeIcons[i].Object.SetActive(i < units.Count);
            if (i < units.Count) _gradeIcons[i].UpdateItem(units[i], units[i] == _unit, i == units.Count - 1);
        }
    }

    public override void Init()
    {
        base.Init();
        additionalCloseButton.OnPress(() => Close());
    }

    private static IEnumerator TellOfGems()
    {
        yield return null;
        if (MainPage.IsOpen) Pages.Open(Page.CharacterMessage, "tutorials.gems.text", true);
    }
}
