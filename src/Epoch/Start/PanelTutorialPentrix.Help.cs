using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>After the lessons the hand comes back for a player who pauses: it shows the next thing that can be done.</summary>
public partial class PanelTutorialPentrix
{
    /// <summary>Seconds of rest before it comes; who has come this far needs it no more.</summary>
    public float patience = 12;

    public long lastLevelHelped = 12;

    private void Help()
    {
        if (_calm < patience)
        {
            if (_calm < Calm) _time = 0;
            return;
        }

        if (GetDatas<DataUnitsPentrix>(ReferenceType.Units)?.MaxLevel > lastLevelHelped || GetDatas<DataEpochsPentrix>(ReferenceType.Epochs) is not { Current: { } here } epochs) return;
        if (PointAtDeed(here.Epoch)) return;
        if (here.HasEggs && World.Find<ItemUnitsBank>() is { } nest)
        {
            Point(MiddleOf(nest.Object), MiddleOf(nest.Object));
            return;
        }

        var other = epochs.All.FirstOrDefault(epoch => epoch is { Available: true } && epoch != here && epoch.CallerIcon.Length > 0);
        if (other != null && World.FindAll<ItemLevelLink>().Find(link => link.EpochNumber == other.Epoch) is { } link) Point(MiddleOf(link.Object), MiddleOf(link.Object));
    }

    /// <summary>An egg to open, or two of a kind.</summary>
    private bool PointAtDeed(long epoch)
    {
        var cells = CellsOf(epoch).ToArray();
        if (Array.Find(cells, static cell => cell.DataSlot is { State: UnitState.Hidden, UnitId.Length: > 0 }) is { } egg) Point(egg.Transform.Position, egg.Transform.Position);
        else if (FindPair(cells) is { First.DataSlot.DataUnit.Reference: ReferenceUnitPentrix { NextUnits.Count: > 0 } } pair) Point(pair.First.Transform.Position, pair.Second.Transform.Position);
        else return false;
        return true;
    }
}
