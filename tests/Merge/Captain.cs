using Varnok.Engine;

namespace Varnok.Tests;

/// <summary>
/// Plays with the pointer alone, as a person who knows what the lessons taught: closes windows, opens boxes, merges, sends
/// the best ships to sea and buys. How to call ships back and to sink what only takes room he learns from the screen.
/// </summary>
internal sealed class Captain(Game game)
{
    private const float Thinking = 0.5f;

    private bool _knowsPaleShips;
    private bool _knowsBin;

    public void Play(TimeSpan time)
    {
        var until = game.World.Time.Now + time.TotalSeconds;
        while (game.World.Time.Now < until)
        {
            Act();
            game.Host.Run(Thinking);
        }
    }

    private void Act()
    {
        _knowsPaleShips = _knowsPaleShips || Reads("board_full_call") || Reads("sea_full");
        _knowsBin = _knowsBin || Reads("board_full_bin");
        if (!MainPage.IsOpen) CloseWindow();
        else if (Find(UnitState.Hidden) is { } box) game.Host.Hand.Tap(Cell(box));
        else if (game.Slots.GetPair(UnitState.Normal) is { } pair) game.Drag(Cell(pair.Second), Cell(pair.First));
        else if (_knowsPaleShips && game.Slots.GetPair(UnitState.Normal, UnitState.Busy) is { } apart) game.Host.Hand.Tap(Cell(apart.First.State == UnitState.Busy ? apart.First : apart.Second));
        else if (!SendBest() && !Buy() && _knowsBin && game.Slots.GetFree() == null) SinkLeast();
    }

    private bool Reads(string key) => game.World.FindAll<Text>().Exists(text => text.Value == key.Translate());

    /// <summary>Celebrations have a button of their own, which also works while the back key does not.</summary>
    private void CloseWindow()
    {
        if (game.World.FindByName("great") is { } great) game.Host.Hand.Tap(great);
        else game.Host.Hand.Press(Key.Escape);
    }

    /// <summary>The best ships belong to sea; a lesser one there makes room for them.</summary>
    private bool SendBest()
    {
        if (game.Slots.Units.Where(slot => slot.State == UnitState.Normal).MaxBy(Level) is not { } best) return false;
        var least = game.Slots.Units.Where(slot => slot.State == UnitState.Busy).MinBy(Level);
        if (!game.Slots.HasFreeWay && Level(least!) >= Level(best)) return false;
        if (game.Slots.HasFreeWay || !_knowsPaleShips) game.Drag(Cell(best), game.World.Find<PanelTrack>()!.Object);
        else game.Host.Hand.Tap(Cell(least!));
        return true;
    }

    private bool Buy()
    {
        var button = game.World.Find<ButtonFastBuyUnitSarvanes>()!;
        if (!button.button!.IsUsable || game.Slots.GetFree() == null) return false;
        game.Host.Hand.Tap(button.Object);
        return true;
    }

    /// <summary>Makes room on a full board where nothing fits together.</summary>
    private void SinkLeast()
    {
        if (game.Slots.Units.Where(slot => slot.State == UnitState.Normal).MinBy(Level) is not { } least) return;
        var trash = ScriptedHand.MiddleOf(game.World.Find<ButtonRemoveUnitSarvanes>()!.Object);
        game.Host.Hand.Down(ScriptedHand.MiddleOf(Cell(least)));
        game.Host.Hand.Move(trash);
        game.Host.Run(0.7);
        game.Host.Hand.Up();
    }

    private static long Level(DataSlot slot) => slot.DataUnit?.Level ?? 0;

    private DataSlot? Find(UnitState state) => game.Slots.Units.FirstOrDefault(slot => slot.State == state);

    private SceneObject Cell(DataSlot slot) => game.Board.Dictionary[slot].Object;
}
