using System.Globalization;
using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>How the level went. From the sixth level on an advertisement may come before the next one.</summary>
public class WindowResultDirkon : Window
{
    private const long LevelsWithoutAds = 5;

    public Text? title1;

    /// <summary>The praise for a painted maze, or what its picture shows; a skipped one waits.</summary>
    public Text? textTop;

    public Text? valueTime;
    public Text? valueMoves;

    /// <summary>Says how many rolls are enough.</summary>
    public Text? labelMoves;

    /// <summary>Three for the fewest rolls, one for a painted maze.</summary>
    public List<Image> stars = [];

    public PanelNextBall? nextBall;
    public PanelRoad? road;
    public Button? buttonNext;

    /// <summary>Plays the same maze once more, for the stars that are missing.</summary>
    public Button? buttonAgain;

    /// <summary>Shown when no maze is left to paint.</summary>
    public SceneObject? finale;

    public ReferencePriceAds? priceNext;
    public string dataPurchaseRemoveAdsId = "brisvane.talmoray.removeads";
    public string dataLastADSShowDataId = "longs.time.lastAdsShowData";
    public string dataResourceResultCloseCountId = "resources.resultCloseCount";
    public string dataLongAdsOnEndBattleId = "longs.counter.adsOnEndSession";
    public ReferenceGetter? dataCheat;

    private bool _isLeaving;

    public override void Init()
    {
        base.Init();
        buttonNext.OnPress(OnNextClick);
        buttonAgain.OnPress(PlayAgain);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _isLeaving = false;
        var isPainted = World.Find<FieldDirkon>() is { IsPainted: true };
        nextBall?.Refresh();
        road?.Refresh();
        if (GetDatas<DataLevelsDirkon>(ReferenceType.Scenes) is not { } levels) return;
        textTop?.Value = (!isPainted ? "maze_skipped" : levels.PreviousLevel?.Reference is { description.Length: > 0 } drawing ? drawing.description : "maze_done").Translate();
        var isEnd = isPainted && levels is { IsPainted: true, PreviousLevel: DataLevelDirkon { IsNew: true, IsDaily: false } };
        finale?.SetActive(isEnd);
        if (isEnd) textTop?.Value = "maze_finale".Translate().Format(levels.Road.Count);
        var moves = GetData<DataLong>(ReferenceType.Longs, "longs.moves.session")?.Value ?? 0;
        valueMoves?.Value = moves.ToString(CultureInfo.InvariantCulture);
        var maze = levels.PreviousLevel as DataLevelDirkon;
        title1?.Value = maze?.Title ?? "";
        var won = isPainted ? maze?.StarsFor(moves) ?? 0 : 0;
        foreach (var (number, star) in stars.Index()) star.Show(won > number ? "ui/star_on" : "ui/star_off");
        buttonAgain?.Object.SetActive(won < DataLevelDirkon.AllStars);
        labelMoves?.Value = won < DataLevelDirkon.AllStars ? "maze_enough".Translate().Format(maze?.Enough ?? 0)
            : maze?.IsPerfect(moves) == true ? "maze_perfect".Translate()
            : "maze_nearly".Translate().Format(maze?.Reference?.moves ?? 0);
        valueTime?.Value = (levels.PreviousLevel?.Duration ?? 0).ToTime();
    }

    /// <summary>The back key leads to the main screen.</summary>
    public override void Close(float timeout = -1, params object?[] parameters)
    {
        if (_isLeaving) return;
        _isLeaving = true;
        GetDatas<DataLevelsDirkon>(ReferenceType.Scenes)?.GoOn();
        Pages.Open(Page.Base);
    }

    private void PlayAgain()
    {
        if (_isLeaving || GetDatas<DataLevels>(ReferenceType.Scenes) is not { } levels) return;
        _isLeaving = true;
        levels.Current--;
        Pages.Open(Page.GameMode);
    }

    /// <summary>The next level follows, when the advertisement is over. A new ball comes without one. Who has all stars chooses among the painted mazes.</summary>
    public void OnNextClick()
    {
        if (_isLeaving) return;
        _isLeaving = true;
        var levels = GetDatas<DataLevelsDirkon>(ReferenceType.Scenes);
        levels?.GoOn();
        var next = levels is { IsPerfect: true } ? Page.Levels : Page.GameMode;
        if (GetDatas<DataUnitsDirkon>(ReferenceType.Units)?.Unlock(levels?.Stars ?? 0) is { } ball)
        {
            Pages.Open(Page.NewThing, next, ball);
            return;
        }

        var mayShow = levels?.Current > LevelsWithoutAds && dataCheat?.GetData<DataBool>() is not { Value: true };
        if (!mayShow || !ShowADS()) Pages.Open(next);
    }

    /// <summary>Counts the closing; every so many ask for an advertisement, whose end then leads on.</summary>
    private bool ShowADS()
    {
        if (GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseRemoveAdsId) is { Count: > 0 }) return false;
        if (GetData<DataResource>(ReferenceType.Resources, dataResourceResultCloseCountId) is not { } closings) return false;
        closings.Increment(1);
        var period = GetData<DataLong>(ReferenceType.Longs, dataLongAdsOnEndBattleId)?.Value ?? 0;
        if (period == 0 || closings.Value % period != 0 || priceNext == null) return false;
        priceNext.Pay(Payer!, OnPayAds);
        return true;
    }

    /// <summary>Once a day the player is asked whether to remove advertisements.</summary>
    private void OnPayAds(bool result)
    {
        var today = World.Device.LocalNow.DayOfYear;
        if (GetData<DataLong>(ReferenceType.Longs, dataLastADSShowDataId) is not { } last || last.Value == today)
        {
            Pages.Open(Page.GameMode);
            return;
        }

        last.Set(today);
        Pages.Open(Page.NoAds, Page.GameMode);
    }
}
