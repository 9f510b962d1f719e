using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>Leafs through the seasons of a game that has them.</summary>
public class WindowSeasons : Window
{
    public Button? leftArrow;
    public Button? rightArrow;
    public Button? playButton;
    public Text? seasonNameText;

    private DataSeasons? _seasons;
    private DataSeason? _selectedSeason;
    private int _seasonNumber;

    public override void Init()
    {
        base.Init();
        leftArrow.OnPress(() => Leaf(-1));
        rightArrow.OnPress(() => Leaf(1));
        playButton.OnPress(OnPlayClick);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (_seasons == null)
        {
            _seasons = GetDatas<DataSeasons>(ReferenceType.Seasons);
            Log.Info($"seasons count = {_seasons?.Items.Count ?? 0}", this);
            foreach (var season in _seasons?.Items ?? []) Log.Info($"*{season.ReferenceId}", this);
        }

        _selectedSeason = _seasons?.Current;
        Announce(_selectedSeason);
        Refresh();
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        Announce(_seasons?.Current);
    }

    private void Leaf(int by)
    {
        if (_seasons is not { Items: { Count: > 0 } items }) return;
        _seasonNumber = (_seasonNumber + by + items.Count) % items.Count;
        _selectedSeason = items[_seasonNumber] as DataSeason;
        if (by < 0) Log.Info($"WindowSeason select: {_seasons.Current?.ReferenceId}", this);
        Announce(_selectedSeason);
        Refresh();
    }

    private void OnPlayClick()
    {
        Event(Message.ToBattle);
        Refresh();
    }

    private void Announce(DataSeason? season)
    {
        if (season?.Reference is { } row) Event(Message.SelectItem, ReferenceType.Seasons, row.Order);
    }

    private void Refresh()
    {
        seasonNameText?.Value = (_selectedSeason?.Reference?.Name).Translate();
        playButton?.Object.SetActive(_selectedSeason is { Bought: true });
    }
}
