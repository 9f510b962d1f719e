using System.Globalization;
using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>How the level went. From the sixth level on an advertisement may come before the next one.</summary>
public class WindowResultDirkon : Window
{
    private const long LevelsWithoutAds = 5;

    public Text? title1;

    /// <summary>The praise for a painted maze, or what its picture shows; of a skipped one it says so.</summary>
    public Text? textTop;

    public Text? valueTime;
    public Text? valueMoves;
    public Button? buttonNext;

    /// <summary>Shown after the last level to whoever has done them all.</summary>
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
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _isLeaving = false;
        if (GetDatas<DataLevels>(ReferenceType.Scenes) is not { } levels) return;
        var level = levels.PreviousLevel;
        var isPainted = World.Find<FieldDirkon>() is { IsPainted: true };
        var isEnd = isPainted && level == levels.Items[^1] && levels.All.All(static level => level.Completed);
        finale?.SetActive(isEnd);
        textTop?.Value = isEnd ? "maze_finale".Translate().Format(levels.Items.Count)
            : (!isPainted ? "maze_skipped" : level?.Reference is { description.Length: > 0 } drawing ? drawing.description : "maze_done").Translate();
        title1?.Value = $"{"main_level".Translate()} {levels.Current.ToString(CultureInfo.InvariantCulture)}";
        valueMoves?.Value = GetData<DataLong>(ReferenceType.Longs, "longs.moves.session")?.Value.ToString(CultureInfo.InvariantCulture) ?? "";
        valueTime?.Value = (level?.Duration ?? 0).ToTime();
    }

    /// <summary>Every way out leads here.</summary>
    public override void Close(float timeout = -1, params object?[] parameters) => OnNextClick();

    /// <summary>One page follows the advertisement. One that fails to appear never answers: then a second press leads on.</summary>
    public void OnNextClick()
    {
        var mayShow = !_isLeaving && GetDatas<DataLevels>(ReferenceType.Scenes)?.Current > LevelsWithoutAds && dataCheat?.GetData<DataBool>() is not { Value: true };
        _isLeaving = true;
        if (!mayShow || !ShowADS()) Pages.Open(Page.Base);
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
            Pages.Open(Page.Base);
            return;
        }

        last.Set(today);
        Pages.Open(Page.NoAds, Page.Base);
    }
}
