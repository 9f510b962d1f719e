using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>After the lessons the hand comes back for a player who pauses: it shows the next thing that can be done.</summary>
public partial class PanelTutorialPentrix
{
    /// <summary>Seconds for which the guide speaks of savings.</summary>
    private const float ReadingTime = 8;

    /// <summary>Seconds of rest before it comes; who has come this far needs it no more.</summary>
    public float patience = 12;

    public long lastLevelHelped = 12;

    /// <summary>Pays for the time away, once the player has it.</summary>
    public ReferenceGetter savings = new(ReferenceType.PermatentBonuses, "permanentBonus.time.offline");

    /// <summary>Set once the guide has told of it.</summary>
    public ReferenceGetter tutorialSavings = new(ReferenceType.Bools, "bools.tutorial.savings");

    [ContentKey("text")]
    public string savingsKey = "tutorials.savings.text";

    /// <summary>Leads to where it is sold.</summary>
    public SceneObject? savingsButton;

    private float _leftToRead;

    private void Help()
    {
        if (TellOfSavings()) return;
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

    /// <summary>As soon as the player can pay it the guide says what it is for, and the hand stays there as long as the words.</summary>
    private bool TellOfSavings()
    {
        if (UI?.CurrentPage != Page.CharacterMessage) _leftToRead = 0;
        if (_leftToRead > 0 && savingsButton != null)
        {
            Point(MiddleOf(savingsButton), MiddleOf(savingsButton), savingsButton);
            _leftToRead -= World.Time.Delta;
            if (_leftToRead <= 0) Pages.Open(Page.Base);
            return true;
        }

        if (_free < Calm || UI?.CurrentPage != Page.Base || tutorialSavings.GetData<DataBool>() is not { Value: false } flag) return false;
        if (savings.GetData<DataPermanentBonus>() is not { IsBought: false, Draw: true, NextGrade: { } grade } || Payer is not { } payer || !grade.price.Check(payer)) return false;
        flag.Set(true);
        _leftToRead = ReadingTime;
        Pages.Open(Page.CharacterMessage, savingsKey);
        return true;
    }

    /// <summary>An egg to open, or two of a kind.</summary>
    private bool PointAtDeed(long epoch)
    {
        var cells = CellsOf(epoch).ToArray();
        if (Array.Find(cells, static cell => cell.DataSlot is { State: UnitState.Hidden, UnitId.Length: > 0 }) is { } egg) Point(FeetOf(egg.Transform), FeetOf(egg.Transform));
        else if (FindPair(cells) is { First.DataSlot.DataUnit.Reference: ReferenceUnitPentrix { NextUnits.Count: > 0 } } pair) Point(FeetOf(pair.First.Transform), FeetOf(pair.Second.Transform));
        else return false;
        return true;
    }
}
