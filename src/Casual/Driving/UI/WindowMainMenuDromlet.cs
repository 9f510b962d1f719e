using System.Globalization;
using Varnok.DROMLET;
using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>The level that comes, what it pays, and the press that starts it.</summary>
public class WindowMainMenuDromlet : Window
{
    public Text? reward;
    public Text? stage;
    public LevelDisabler[] disablers = [];

    /// <summary>On the button to the garage: the car that the player drives.</summary>
    public Image? car;

    /// <summary>Tells that the next car can be paid.</summary>
    public SceneObject? newCar;

    /// <summary>How much of the price of the next car the player has.</summary>
    public SceneObject? savings;

    public Image? savingsFill;
    public Text? savingsText;

    /// <summary>The land of this ride.</summary>
    public Text? land;

    /// <summary>What this ride asks for.</summary>
    public Text? advice;

    /// <summary>This land and those that follow, along a road on which the player's car moves on from ride to ride.</summary>
    public LandStop[] stops = [];

    public RectTransform? driver;

    /// <summary>The land that comes next, and the ride that leads there.</summary>
    public Text? next;

    private DataLevels? _dataLevels;
    private DataUnitsDromlet? _cars;

    public void OnDown() => ExtensionsBase.Reaction(StaticType.UI, Message.ToBattle);

    public void OnUpdateLevels()
    {
        if (_dataLevels is not { } levels) return;
        stage?.Value = "label_stage".Translate().Format(levels.Current + 1);
        if (Payer is { } payer) reward?.Value = (levels.CurrentLevel?.Reference?.reward?.GetAmount(payer) ?? 0).ToString(CultureInfo.InvariantCulture);
        land?.Value = (levels.CurrentLevel?.Reference?.Name).Translate();
        advice?.Value = GetAdvice(levels).Translate();
        ShowRoad(levels);
        DisablersCheck();
    }

    public void DisablersCheck()
    {
        foreach (var disabler in disablers) disabler.Disable(_dataLevels?.Current ?? 0);
    }

    public void OnUpdateCars()
    {
        car.Show(_cars?.Current?.Reference?.Icon);
        driver?.Object.GetComponent<Image>().Show(_cars?.Current?.Reference?.Icon);
        var price = Payer is { } payer ? _cars?.GetNextPrice(payer) ?? 0 : 0;
        var money = GetData<DataResource>(ReferenceType.Resources, "resources.money")?.Value ?? 0;
        var share = price > 0 ? money / price : 0;
        newCar?.SetActive(share >= 1);
        savings?.SetActive(price > 0 && share < 1);
        savingsFill?.FillAmount = (float)Math.Clamp(share, 0, 1);
        savingsText?.Value = string.Create(CultureInfo.InvariantCulture, $"{money}/{price}");
    }

    protected override void OnStart()
    {
        base.OnStart();
        _dataLevels = GetDatas<DataLevels>(ReferenceType.Scenes);
        Follow(_dataLevels, OnUpdateLevels);
        OnUpdateLevels();
        _cars = GetDatas<DataUnitsDromlet>(ReferenceType.Units);
        Follow(_cars, OnUpdateCars);
        Follow(GetData<DataResource>(ReferenceType.Resources, "resources.money"), OnUpdateCars);
        Follow(GetData<DataLong>(ReferenceType.Longs, "longs.vehicles"), OnUpdateCars);
        OnUpdateCars();
    }

    /// <summary>Each advice is given once.</summary>
    private static string? GetAdvice(DataLevels levels)
    {
        var advice = levels.CurrentLevel?.Reference?.Description;
        for (long ride = 0; ride < levels.Current; ride++)
            if (levels.GetLevel(ride)?.Reference?.Description == advice) return "taxi_drive";
        return advice;
    }

    private void ShowRoad(DataLevels levels)
    {
        var first = levels.Current;
        while (first > 0 && Picture(first - 1) == Picture(first)) first--;
        // Where all is one land, the road ends somewhere as well.
        var (number, end) = (first, first + (2 * levels.Items.Count));
        foreach (var stop in stops)
        {
            var picture = Picture(number);
            stop.picture.Show(picture);
            stop.number?.Value = (number + 1).ToString(CultureInfo.InvariantCulture);
            do number++;
            while (number < end && Picture(number) == picture);
            if (stop == stops[0]) next?.Value = "label_value".Translate().Format("label_stage".Translate().Format(number + 1), (levels.GetLevel(number)?.Reference?.Name).Translate());
            if (stop != stops[0] || stops.Length < 2 || driver == null) continue;
            var (from, to) = (stop.picture!.Object.Parent!.Rect.AnchoredPosition, stops[1].picture!.Object.Parent!.Rect.AnchoredPosition);
            driver.AnchoredPosition = driver.AnchoredPosition with { X = float.Lerp(from.X, to.X, (levels.Current - first + 0.5f) / (number - first + 0.5f)) };
        }

        string? Picture(long ride) => levels.GetLevel(ride)?.Reference?.Icon;
    }

    /// <summary>A land on the road, and the ride that comes there first.</summary>
    public sealed class LandStop
    {
        public Image? picture;
        public Text? number;
    }
}
