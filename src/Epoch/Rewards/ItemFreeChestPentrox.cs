/*
 * Shows whether the free chest can be opened and pays it out on a press. A routine started on
 * enabling refreshes button and text once a second, while the press checks the pause again for
 * itself. Filling, drawing and paying are left to ChestRewards.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>A chest that costs nothing, once in a while.</summary>
public class ItemFreeChestPentrox : VelmoreBase
{
    public ReferenceRewardsRandom rewards = new();
    public Button? button;

    /// <summary>Says that the chest is free, or when it will be.</summary>
    public Text? timeText;

    private static RequirementTimeResource? Pause => GetDatas<DataRandomChestsPentrix>(ReferenceType.RandomBonuses)?.Reference?.freeChestRequirement;

    protected override void OnCreate() => button.OnPress(Open);

    protected override void OnEnable() => StartRoutine(Watch());

    private IEnumerator Watch()
    {
        while (true)
        {
            UpdateState();
            yield return new WaitSeconds(1);
        }
    }

    private void UpdateState()
    {
        if (Pause is not { } pause || Payer is not { } payer) return;
        var isFree = pause.Check(payer);
        button?.Interactable = isFree;
        timeText?.Value = isFree ? "label_free".Translate() : Math.Max(0, pause.Left).ToTime();
    }

    private void Open()
    {
        // The conditions run from left to right, so nothing is drawn or paid before the pause has
        // passed. If no reward could be paid, the method ends before the pause is updated, and the
        // chest stays free for another try.
        if (Pause is not { } pause || Payer is not { } payer || !pause.Check(payer) || ChestRewards.Pay(ChestRewards.Fill(rewards), payer) is not { } reward) return;
        pause.Update(payer);
        UpdateState();
        Pages.Queue(now: true, Page.Congratulation, UI?.CurrentPage ?? Page.Base, reward);
    }
}
