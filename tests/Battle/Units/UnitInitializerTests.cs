using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Units;

public sealed class UnitInitializerTests
{
    [Theory]
    [InlineData(ControllerType.Human, 250, 0)]
    [InlineData(ControllerType.Tank, 20, 60)]
    [InlineData(ControllerType.Car, 0, 0)]
    public void SomebodyInASceneGetsWhatHisKindNeeds(ControllerType type, float speed, float turn)
    {
        using var host = new HeadlessHost();
        host.World.Open(GameInfo.Find("battle"));
        var unit = new SceneObject("unit");
        unit.AddComponent<UnitInitializer>(made => made.type = type).Init();
        host.Run(0.2);
        var settings = unit.GetComponent<SettingsContainer>()!;
        Assert.Equal((100, speed, turn), (settings.GetSetting(SettingName.HP).current, settings.GetSetting(SettingName.Speed).current, settings.GetSetting(SettingName.AngularSpeed).current));
        Assert.NotNull(unit.GetComponent<HitPointsSystem>());
        Assert.Equal(type == ControllerType.Tank, unit.GetComponent<TopDownCar>() != null);
        Assert.Empty(host.Errors);
    }
}
