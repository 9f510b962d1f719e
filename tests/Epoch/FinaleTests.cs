using System.Numerics;
using Varnok.Engine;
using Varnok.UI.PENTRIX;
using Xunit;

namespace Varnok.Tests;

public sealed class FinaleTests : IDisposable
{
    private readonly HeadlessHost _host = new("epoch");
    private readonly Visitor _visitor;

    public FinaleTests()
    {
        _visitor = new Visitor(_host);
        _host.Run(1);
    }

    public void Dispose() => _host.Dispose();

    /// <summary>The end is celebrated once, also if the game was left before that; then the ways fork anew.</summary>
    [Fact]
    public void TheLastCreatureIsCelebratedOnceAndOpensTheOtherFamilies()
    {
        _visitor.Play(150);
        MergeTwo(5, "pentrix.units.28.sun");
        Assert.Equal("pentrix.units.29.sun", Visitor.Units.Last?.ReferenceId);

        Restart();
        Assert.True(Comes(Page.Result));
        _host.Run(2);
        _host.Hand.Tap(_host.World.Find<WindowFinalePentrix>()!.closeWindowButton!.Object);
        _host.Run(1);

        Visitor.Epochs.GetEpochByNumber(2)!.DataSlots.All.First().SetUnit("pentrix.units.12.moon", UnitAction.Generated);
        MergeTwo(2, "pentrix.units.11");
        Assert.Equal(Page.BranchSelection, VelmoreBase.UI!.CurrentPage);
        Assert.Equal("branch_text_free".Translate(), _host.World.Find<WindowTreeSelectionPentrix>()!.words!.Value);
        _host.Hand.Tap(_host.World.Find<ItemUnitSelectorPentrix>()!.Object);
        _host.Run(1);
        Assert.Equal("sun", Visitor.Epochs.GetEpochByNumber(2)!.Branch);

        Restart();
        Assert.False(Comes(Page.Result));
        Assert.Empty(_host.Errors);
    }

    /// <summary>They can't grow and nobody can send them away, so they would fill one epoch after the other.</summary>
    [Fact]
    public void TwoOfTheLastLevelBecomeOneOnlyForWhoWasAskedForRoom()
    {
        _visitor.Play(60);
        Assert.True(Comes(Page.Base));
        ExtensionsBase.GetData<DataBool>(ReferenceType.Bools, "bools.pentrix.finale")!.Set(true);
        var epoch = Fill(5, "pentrix.units.29.sun", 10);
        DragOnto(1);
        Assert.Equal(0, epoch.DataSlots.Free);

        Pages.Open(Page.NoSpace, epoch);
        _host.Tap("ok");
        // A tap that slips, where one hides half of the other.
        DragOnto(0.1f);
        Assert.Equal(0, epoch.DataSlots.Free);

        Restart();
        epoch = Visitor.Epochs.GetEpochByNumber(5)!;
        for (var i = 0; i < 2; i++) DragOnto(1);
        Assert.Equal(1, epoch.DataSlots.Free);

        // Room came in another way: the next time the player is asked anew.
        Assert.True(Comes(Page.Base));
        epoch.IsRoomWanted = true;
        Fill(5, "pentrix.units.29.sun", 10);
        DragOnto(1);
        Assert.Equal(0, epoch.DataSlots.Free);

        void DragOnto(float share)
        {
            var cells = Cells(5);
            for (var i = 0; i < cells.Length; i++) cells[i].Rect.AnchoredPosition = new Vector2(200 + (i % 5 * 110), 150 + (i / 5 * 260));
            _host.Run(0.1);
            var (from, to) = (ScriptedHand.MiddleOf(cells[0].Object), ScriptedHand.MiddleOf(cells[1].Object));
            _host.Hand.Drag(from, Vector2.Lerp(from, to, share));
            _host.Run(1);
        }
    }

    [Fact]
    public void ABlessingStaysOpenWhenTheOtherFamilyIsChosen()
    {
        static bool IsSold() => ExtensionsBase.GetData<DataPermanentBonus>(ReferenceType.PermatentBonuses, "permanentBonus.time.offline")!.Draw;
        Assert.False(IsSold());
        Visitor.Epochs.GetEpochByNumber(0)!.SetBranch("sun");
        ExtensionsBase.GetData<DataUnitPentrix>(ReferenceType.Units, "pentrix.units.3.sun")!.IncrementOwnNumber(false);
        Assert.True(IsSold());
        Visitor.Epochs.GetEpochByNumber(0)!.SetBranch("moon");
        Restart();
        Assert.True(IsSold());
    }

    private void Restart()
    {
        _host.Restart(TimeSpan.FromSeconds(5));
        _host.Run(1);
    }

    private bool Comes(Page page)
    {
        for (var i = 0; i < 30 && VelmoreBase.UI?.CurrentPage != page; i++) _visitor.Play(0.5);
        return VelmoreBase.UI?.CurrentPage == page;
    }

    /// <summary>Travels to the epoch and drops one of two creatures on the other.</summary>
    private void MergeTwo(long number, string unit)
    {
        Assert.True(Comes(Page.Base));
        Fill(number, unit, 2);
        var cells = Cells(number);
        cells[0].Rect.AnchoredPosition = new Vector2(400, 300);
        cells[1].Rect.AnchoredPosition = new Vector2(800, 300);
        _host.Hand.Drag(ScriptedHand.MiddleOf(cells[0].Object), ScriptedHand.MiddleOf(cells[1].Object));
        _host.Run(0.3);
    }

    /// <summary>Travels to the epoch, where only so many of one kind are.</summary>
    private DataEpochPentrix Fill(long number, string unit, int count)
    {
        var epoch = Visitor.Epochs.GetEpochByNumber(number)!;
        epoch.Get(Balance.FastGame.Payer);
        Visitor.Epochs.Current = epoch;
        foreach (var slot in epoch.DataSlots.All) slot.SetUnit("", UnitAction.Removed);
        foreach (var slot in epoch.DataSlots.All.Take(count))
        {
            slot.SetUnit(unit, UnitAction.Generated);
            slot.SetState(UnitState.Normal);
        }

        _host.Run(1);
        return epoch;
    }

    private ItemSlotPentrix[] Cells(long number) => [.. _host.World.Find<PanelSlotsPentrix>()!.GetItems((int)number).Values.Where(static cell => cell.Unit != null)];
}
