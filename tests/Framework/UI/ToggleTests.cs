/*
 * Checks two ways to keep a choice: a container that saves the index of the chosen toggle under a
 * SaveKey, and a switch that is bound to a record of type DataBool. The first is created from a
 * template on the stage, the second is put together by hand with a player and a hub of its own.
 * Both tests look at the state after the start, then change a widget and read what was stored and
 * sent.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class ToggleTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Three toggles have the indexes 0 to 2, so a saved 5 becomes 2 and a saved 1 stays.
    /// </summary>
    [Theory]
    [InlineData(5, 2)]
    [InlineData(1, 1)]
    public void ChoiceIsKeptWithinTheTogglesThatThereAre(int saved, int chosen)
    {
        // Saved before the container is created, as it reads the key when it starts. The saved
        // index must win over isOn on the first toggle.
        SaveKey.Skin.Set(saved);
        _stage.WriteTemplate("Choice", """
            <Object><ToggleGroup/><ToggleContainer saveKey="Skin" message="Debug"/>
              <Object name="a"><Toggle isOn="true" changed="ToggleReactor.Select"/><ToggleReactor/></Object>
              <Object name="b"><Toggle changed="ToggleReactor.Select"/><ToggleReactor/></Object>
              <Object name="c"><Toggle changed="ToggleReactor.Select"/><ToggleReactor/></Object>
            </Object>
            """);
        var container = _stage.Host.World.Templates.Create<ToggleContainer>("Choice", _stage.Hub.Object);
        _stage.Host.Step();
        // The corrected index is also written back to the key.
        Assert.Equal((chosen, chosen), (container.Current, SaveKey.Skin.Get(0)));
        Assert.Equal([container.toggles[chosen]], container.toggles.Where(static toggle => toggle.IsOn));

        container.toggles[0].IsOn = true;
        // The fallback 7 differs from the expected 0, so a missing entry cannot pass for a saved
        // one.
        Assert.Equal((0, "Debug 0"), (SaveKey.Skin.Get(7), _stage.Heard.Last()));
    }

    [Fact]
    public void SwitchMovesItsWidgetsTogetherAndTellsTheChange()
    {
        using var player = new Player().With(new ReferenceBool { id = "bools.settings.sound", defaultValue = true }).Start();
        var record = player.Record<DataBool>(ReferenceType.Bools, "bools.settings.sound");
        var ear = new Listener();
        new SceneObject("Hub").AddComponent<Hub>().AddSubscriber(ear);
        var item = new SceneObject("Switch", null, rect: true);
        var view = item.AddComponent<UIToggle>(t =>
        {
            (t.toggle, t.slider, t.button) = (item.AddComponent<Toggle>(), item.AddComponent<Slider>(), item.AddComponent<Button>());
            (t.targetTextContainer, t.message) = (item.AddComponent<Text>(), Message.Debug);
        });
        player.Host.Step();
        // Showing the stored state is not a change, so no message has been sent yet.
        Assert.Equal((true, 1, "On", 0), (view.toggle!.IsOn, view.slider!.Value, view.targetTextContainer!.Value, ear.Heard.Count));

        view.button!.Press();
        Assert.Equal((false, false, 0, "Off"), (record.Value, view.toggle.IsOn, view.slider.Value, view.targetTextContainer.Value));
        Assert.All(ear.Heard, static heard => Assert.False(heard.Parameters.Get<bool>()));

        // A slider set halfway turns the switch on and is then drawn to its end at 1.
        view.slider.Value = 0.5f;
        Assert.Equal((true, true, 1), (record.Value, view.toggle.IsOn, view.slider.Value));
    }
}
