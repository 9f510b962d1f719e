using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Shows a player who has paused what can be done: two equal ships lean towards each other or, without such a pair, the
/// best ship on the board towards the sea. On a board that is full for good a caption tells how to make room, and the ship
/// that it speaks of leans.
/// </summary>
public sealed class IdleHint : UIBase
{
    private const float Reach = 16;
    private const float LeanTime = 0.2f;
    private const int Times = 2;

    public PanelSlots? board;
    public PanelTrack? track;
    public ButtonRemoveUnitSarvanes? bin;

    /// <summary>Has the caption of a full board.</summary>
    public ButtonFastBuyUnitSarvanes? buy;

    /// <summary>Seconds without a touch before the first hint, and between two hints.</summary>
    public float patience = 5;
    public float pause = 3;

    private float _idle;
    private Vector2 _pointer;

    protected override void OnFrame()
    {
        var pointer = World.Input.PointerPosition;
        if (World.Input.PointerHeld(0) || pointer != _pointer || !MainPage.IsOpen)
        {
            _pointer = pointer;
            _idle = 0;
            return;
        }

        _idle += World.Time.Delta;
        if (_idle < patience) return;
        _idle = patience - pause;
        if (DataTutorial is not { IsCompleted: false } && GetDatas<DataSlots>(ReferenceType.Slots) is { } slots) Show(slots);
    }

    private void Show(DataSlots slots)
    {
        if (slots.GetPair(UnitState.Normal) is { } pair)
        {
            if (PictureOf(pair.First) is not { } first || PictureOf(pair.Second) is not { } second) return;
            Lean(first, second.Position);
            Lean(second, first.Position);
        }
        else if (slots.Free == 0 && slots.GetWayOut() == WayOut.CallBack && slots.GetPair(UnitState.Normal, UnitState.Hidden, UnitState.Busy) is { } apart)
        {
            ShowCaption();
            var (atSea, twin) = apart.First.State == UnitState.Busy ? apart : (apart.Second, apart.First);
            // With its arrow, which is all that one sees of it at first.
            if (PictureOf(twin) is { } picture) Lean(ItemOf(atSea)?.Transform, picture.Position);
        }
        else if (slots.HasFreeWay)
        {
            LeanTo(track, Resting(slots).MaxBy(Level));
        }
        else if (slots.Free == 0)
        {
            ShowCaption();
            if (slots.GetWayOut() == WayOut.Bin) LeanTo(bin, Spare(slots));
        }
        else if (Resting(slots).MaxBy(Level) is { } best && slots.Units.Any(slot => slot.State == UnitState.Busy && Level(slot) < Level(best)))
        {
            LeanTo(track, best);
        }
    }

    /// <summary>It goes for a moment in between: the price lies under it.</summary>
    private void ShowCaption()
    {
        if (buy?.noSlotsCaptionPanel?.Object.ActiveSelf != true) buy?.ShowNoSlotCaption();
    }

    private static IEnumerable<DataSlot> Resting(DataSlots slots) => slots.Units.Where(static slot => slot.State == UnitState.Normal);

    /// <summary>The ship that is missed least: a last one that finds no lane any more, or else the smallest.</summary>
    private static DataSlot? Spare(DataSlots slots) =>
        slots.Units.Count(IsLast) > slots.Spawns ? Resting(slots).FirstOrDefault(IsLast) : Resting(slots).MinBy(Level);

    private static bool IsLast(DataSlot slot) => slot.DataUnit is { NextUnit: null };

    private static long Level(DataSlot slot) => slot.DataUnit?.Level ?? 0;

    private void LeanTo(Component? target, DataSlot? ship)
    {
        if (target != null && ship != null) Lean(PictureOf(ship), target.Rect.ToWorld(new Vector3(target.Rect.Rect.Center, 0)));
    }

    private ItemUnitSarvanes? ItemOf(DataSlot slot) => board?.Dictionary.GetValueOrDefault(slot)?.ItemUnit;

    private Transform? PictureOf(DataSlot slot) => ItemOf(slot)?.canvasGroup?.Transform;

    private static void Lean(Transform? ship, Vector3 towards)
    {
        if (ship == null || towards == ship.Position) return;
        var rest = ship.LocalPosition;
        ship.TweenPosition(null, rest, rest + (Vector3.Normalize(towards - ship.Position) * Reach), LeanTime, TweenMode.PingPong, Times, 0);
    }
}
