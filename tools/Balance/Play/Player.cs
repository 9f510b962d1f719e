namespace Varnok.Balance;

/// <summary>Plays as somebody with certain habits would, one move after the other.</summary>
public sealed class Player
{
    /// <summary>Seconds for which a window or a hint of the captain is looked at.</summary>
    private const double Look = 2.5;

    /// <summary>So often does one look for a move before the caption of a full board comes.</summary>
    private const int Patience = 4;

    /// <summary>So many ships can nobody merge in a short time.</summary>
    private const double Rich = 2;

    private readonly Harbour _harbour;
    private Habits _habits;
    private readonly Diary _diary;
    private readonly Board _board;
    private Errands _errands;
    private double _nextErrands;
    private double _nextShop;
    private double _stuck;
    private long _lesson = -1;
    private int _puzzled;

    // What the lessons leave out, and captions tell when it is needed.
    private bool _knowsPaleShips;
    private bool _knowsBin;

    public Player(Harbour harbour, Habits habits, Diary diary)
    {
        _harbour = harbour;
        _habits = habits;
        _diary = diary;
        _board = new Board(harbour);
        _errands = new Errands(harbour, habits, diary);
        _knowsPaleShips = _knowsBin = !habits.IsNew;
    }

    /// <summary>Plays for some minutes from the moment in which the game was opened.</summary>
    public void Play(double minutes)
    {
        var end = _harbour.Played + (minutes * 60);
        _diary.Open();
        Pass(_errands.Arrive(), true);
        _nextErrands = 0;
        while (_harbour.Played < end)
        {
            var seconds = Act();
            Pass(seconds > 0 ? seconds : 1.5, seconds > 0);
        }

        _diary.Close();
        if (!_habits.IsNew) return;
        // Who comes back looks into the menus, too.
        _habits = _habits with { IsNew = false };
        _errands = new Errands(_harbour, _habits, _diary);
    }

    private void Pass(double seconds, bool busy)
    {
        for (; seconds > 0; seconds -= 0.5)
        {
            var step = Math.Min(seconds, 0.5);
            _harbour.Run(step);
            _board.Pass();
            _stuck = Board.IsStuck ? _stuck + step : 0;
            _diary.Pass(step, busy, _stuck > 0);
        }
    }

    /// <summary>Makes the next move and tells how long it took; 0 if there was nothing to do.</summary>
    private double Act()
    {
        if (_harbour.Screens.Close() is { } page) return Look + _errands.Answer(page);
        if (!Harbour.Tutorial.IsCompleted && Learn() is var learned and >= 0) return learned;
        if (_board.OpenBox()) return _habits.Tap;
        if (Board.Merge()) return _habits.Tap * 2;
        if (_knowsPaleShips && Board.CallBack()) return _habits.Tap;
        if (Board.Sail()) return _habits.Tap * 2;
        if (Harbour.Tutorial.IsCompleted && _harbour.Played >= _nextErrands)
        {
            _nextErrands = _harbour.Played + _habits.Errands;
            if (_errands.Run() is var spent and > 0) return spent;
        }

        if (Buy() is var bought and > 0) return bought;
        // Nothing on a full board fits together: the smallest ship has to go, which one finds out after a while.
        if (_knowsBin && _stuck > 3 && Board.Sink()) return _habits.Tap * 2;
        if (Harbour.Slots.Free == 0 && !(_knowsPaleShips && _knowsBin)) return Read();
        _harbour.Fleet.Hurry();
        return 0;
    }

    /// <summary>Does what the captain asks for; below 0 if that is an ordinary move.</summary>
    private double Learn()
    {
        if (Harbour.Tutorial.CurrentStep is not { } step) return -1;
        if (_lesson != step.Level)
        {
            _lesson = step.Level;
            if (step.getCase) VelmoreBase.CaseGenerator!.Generate();
            return step.text.Length > 0 ? Look : 0.5;
        }

        if (step.message == Message.OpenBox) return _board.OpenBox() ? _habits.Tap : 0.5;
        if (step.message == Message.PutUnitToWay) return Board.Sail() ? _habits.Tap * 2 : 0.5;
        if (step.message == Message.MergeUnit) return Board.Merge() ? _habits.Tap * 2 : 0.5;
        if (step.message == Message.ItemShopBuy && FastBuy()) return _habits.Tap;
        return 0.5;
    }

    /// <summary>Looks at a full board until its caption tells what to do, and knows it from then on.</summary>
    private double Read()
    {
        if (++_puzzled < Patience) return 0;
        _puzzled = 0;
        var wayOut = Harbour.Slots.GetWayOut();
        _knowsPaleShips |= wayOut == WayOut.CallBack;
        _knowsBin |= wayOut == WayOut.Bin;
        return Look;
    }

    private double Buy()
    {
        if (Harbour.Slots.Free == 0) return 0;
        if (_habits.IsNew || _harbour.Played < _nextShop) return FastBuy() ? _habits.Tap : 0;
        _nextShop = _harbour.Played + _habits.Shop;
        var watched = _habits.Watches && Watch() ? Errands.Video : 0;
        var bought = 0;
        while (Harbour.Slots.Free > 0 && Best() is { } unit && Order(unit.ReferenceId, false)) bought++;
        // Who is still rich after that comes back as soon as there is room.
        if (bought > 0 && Best() is { } next && next.Reference!.Price.GetAmount(Harbour.Payer) < Harbour.Gold.Value / Rich) _nextShop = 0;
        return 2 + watched + (bought * _habits.Tap);
    }

    private static bool FastBuy() =>
        new ReferenceSettingsLevelHelper().CurrentFastBuyUnitId is { } id && Harbour.Units.GetItem<DataUnitMerge>(id)!.Reference!.Price.Check(Harbour.Payer) && Order(id, true);

    /// <summary>
    /// The ship in the shop that brings most for its gold. Somebody who has far more of that than time takes a better one.
    /// </summary>
    private static DataUnitMerge? Best()
    {
        var sold = Harbour.Units.Items.Cast<DataUnitMerge>()
            .Where(static unit => unit.Reference is { } row && row.Requrement.Check(Harbour.Payer) && row.GetPrice(Harbour.Payer) == row.Price && row.Price.Check(Harbour.Payer))
            .ToArray();
        return sold.Where(static unit => unit.Reference!.Price.GetAmount(Harbour.Payer) < Harbour.Gold.Value / Rich).MaxBy(static unit => unit.Level)
            ?? sold.MaxBy(static unit => Math.Pow(2, unit.Level) / unit.Reference!.Price.GetAmount(Harbour.Payer));
    }

    /// <summary>The ship that costs a look at an advertisement.</summary>
    private static bool Watch() => Harbour.Units.Items.Cast<DataUnitMerge>()
        .FirstOrDefault(static unit => unit.Reference is { } row && row.Requrement.Check(Harbour.Payer) && row.GetPrice(Harbour.Payer) == row.priceAds) is { } unit && Order(unit.ReferenceId, false);

    private static bool Order(string id, bool fast)
    {
        var free = Harbour.Slots.Free;
        ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.Units, id, fast);
        return Harbour.Slots.Free < free;
    }
}
