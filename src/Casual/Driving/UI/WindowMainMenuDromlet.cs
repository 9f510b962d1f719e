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

    private DataLevels? _dataLevels;
    private DataUnitsDromlet? _cars;

    public void OnDown() => ExtensionsBase.Event(StaticType.UI, Message.ToBattle);

    public void OnUpdateLevels()
    {
        if (_dataLevels is not { } levels) return;
        stage?.Value = "label_stage".Translate().Format(levels.Current + 1);
        if (Payer is { } payer) reward?.Value = (levels.CurrentLevel?.Reference?.reward?.GetAmount(payer) ?? 0).ToString(CultureInfo.InvariantCulture);
        DisablersCheck();
    }

    public void DisablersCheck()
    {
        foreach (var disabler in disablers) disabler.Disable(_dataLevels?.Current ?? 0);
    }

    public void OnUpdateCars()
    {
        car.Show(_cars?.Current?.Reference?.Icon);
        newCar?.SetActive(_cars?.ReadyToBuy == true && Payer is { } payer && GetRefs<ReferenceUnitsDromlet>(ReferenceType.Units)?.price.Check(payer) == true);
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
}
