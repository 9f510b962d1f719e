using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>
/// Pulls two equal creatures of the first epoch together, again and again, once the player has bought it. It leaves alone
/// what the player holds, and pairs that could not become one at once.
/// </summary>
public class MagnetPentrix
{
    private const float Pull = 5;
    private const float Reach = 2048;

    /// <summary>The player's switch.</summary>
    public ReferenceGetter magnet = new(ReferenceType.Bools, "bools.pentrix.magnete");

    /// <summary>Its grade says how long the magnet rests.</summary>
    public ReferenceGetter magnetBonus = new(ReferenceType.PermatentBonuses, "permanentBonus.time.magnet");

    private Routine? _cooldown;

    /// <summary>Hears again and again how long the magnet still rests; 0 while it is ready and waits for a pair.</summary>
    public Action<Clamper>? OnChange { get; set; }

    public ItemEpochPanelPentrix? EpochPanel { get; set; }

    public ReferenceGetter Bool => magnet;
    public ReferenceGetter Bonus => magnetBonus;

    public Clamper Timer => magnetBonus.GetData<DataPermanentBonus>()?.CurrentGrade?.settings[SettingName.Timer].Clone() ?? Clamper.Zero;

    public bool Available => magnet.GetData<DataBool>() is { Value: true };

    /// <summary>Pulls a pair now, if there is one, and sees to it that the next pull will come.</summary>
    public bool Check()
    {
        if (Timer.max == 0) return false;
        _cooldown ??= VelmoreBase.Coroutines?.StartStaticCoroutine(magnet, Cooldown());
        if (!Available || !MainPage.IsOpen || CheckMagnet() is not { } pair) return false;
        VelmoreBase.Coroutines?.StartStaticCoroutine(this, MoveToCenter(pair.Partner, pair.Unit));
        return true;
    }

    /// <summary>The last creature of the board that has a partner, with the first one that it can have.</summary>
    public (ItemUnitPentrix Partner, ItemUnitPentrix Unit)? CheckMagnet()
    {
        if (EpochPanel is not { } panel || !panel.Exists()) return null;
        for (var i = panel.Slots.Count - 1; i >= 0; i--)
            if (panel.Slots[i].Unit is { } unit && CheckMagnet(unit, Reach) is { } partner) return (partner, unit);
        return null;
    }

    public ItemUnitPentrix? CheckMagnet(ItemUnitPentrix unit, float distance)
    {
        foreach (var cell in EpochPanel?.Slots ?? [])
            if (cell.Unit is { } other && other.CanMergeWith(unit) && Vector3.Distance(unit.Transform.ToLocal(other.Transform.Position), Vector3.Zero) <= distance) return other;
        return null;
    }

    public void Stop()
    {
        VelmoreBase.Coroutines?.StopStaticCoroutine(magnet);
        VelmoreBase.Coroutines?.StopStaticCoroutine(this);
    }

    private IEnumerator Cooldown()
    {
        while (true)
        {
            var timer = Timer;
            while (timer.max == 0)
            {
                yield return new WaitSeconds(1);
                timer = Timer;
            }

            for (timer.Refresh(); timer.current > 0; timer.current -= World.Current.Time.Delta)
            {
                OnChange?.Invoke(timer);
                yield return null;
            }

            timer.current = 0;
            while (!Check())
            {
                OnChange?.Invoke(timer);
                yield return new WaitSeconds(0.1f);
            }

            yield return null;
        }
    }

    /// <summary>A window may offer something for one of the two: the pull waits until it is closed.</summary>
    private static IEnumerator MoveToCenter(ItemUnitPentrix partner, ItemUnitPentrix unit)
    {
        var cells = (First: partner.Object.Parent!.GetComponent<ItemSlotPentrix>()!, Second: unit.Object.Parent!.GetComponent<ItemSlotPentrix>()!);
        var middle = (cells.First.Transform.Position + cells.Second.Transform.Position) / 2;
        while (!MainPage.IsOpen || Vector3.Distance(cells.First.Transform.Position, cells.Second.Transform.Position) > 1)
        {
            if (!partner.Exists() || !unit.Exists() || !partner.CanMergeWith(unit)) yield break;
            if (!MainPage.IsOpen)
            {
                yield return null;
                continue;
            }

            var share = MathF.Min(1, World.Current.Time.Delta * Pull);
            foreach (var cell in (ItemSlotPentrix[])[cells.First, cells.Second])
            {
                cell.Touch();
                cell.Transform.Position = Vector3.Lerp(cell.Transform.Position, middle, share);
            }

            yield return null;
        }

        if (partner.Exists() && unit.Exists() && partner.CanMergeWith(unit)) unit.OnDropForce(partner);
    }
}
