using System.Collections;
using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>Lets each chest fly over the board at its own rhythm, as long as an advertisement can open it.</summary>
public class PanelRandomBonusPentrix : VelmoreBase
{
    public Transform? root;

    // Where a chest comes in and leaves
    public RectTransform[] startPoints = [];
    public RectTransform[] endPoints = [];

    protected override void OnStart()
    {
        foreach (var chest in GetDatas<DataRandomChestsPentrix>(ReferenceType.RandomBonuses)?.All ?? [])
            StartRoutine(Send(chest));
    }

    private IEnumerator Send(DataRandomChestPentrix chest)
    {
        while (chest.Reference is { } row)
        {
            yield return new WaitSeconds(row.timer);
            if (DataTutorials.IsRunning("tutorials.main") || !MainPage.IsOpen || Payer is not { } payer || !row.price.Check(payer)) continue;
            UIItemType.ItemRandomBonus.Create(root ?? Transform, chest, startPoints.RandomElement(), endPoints.RandomElement());
            Log.Info($"Created Chest: {chest.ReferenceId}", this);
        }
    }
}
