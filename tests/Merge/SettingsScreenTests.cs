/*
 * Works the settings and language screens through their controls and checks the effect on the
 * window, the stored options and the texts. Each test starts from a game that has begun, opens a
 * page and reads the rows below the pane with Tabs and Row. What has to outlast the session is
 * checked again after Restart and Begin.
 */
using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

/// <summary>The settings and language screens, used with the pointer.</summary>
public sealed class SettingsScreenTests : IDisposable
{
    private readonly Game _game = new Game().Begin();

    public void Dispose()
    {
        _game.Dispose();
        // Errors are read after the game is disposed, so those raised while it closes can count as
        // well.
        Assert.Empty(_game.Host.Errors);
    }

    private IWindow Window => _game.World.Window;

    [Fact]
    public void EveryOptionWorksAtOnceAndIsThereAtTheNextStart()
    {
        _game.Open(Page.Settings);
        Assert.Equal(["game"], Tabs());
        _game.Tap("tabVideo");
        Assert.Equal(["video"], Tabs());

        Row<ItemOptionToggle>(OptionType.FullScreen).toggle!.IsOn = true;
        // No button confirms the choice: setting the control has to reach the window by itself.
        Assert.True(Window.IsFullScreen);
        Row<ItemOptionDropdown>(OptionType.Resolution).dropdown!.Index = 0;
        Assert.Equal(new ScreenResolution(1280, 720), Window.Resolution);
        Row<ItemOptionDropdown>(OptionType.Quality).dropdown!.Index = 1;
        Assert.Equal(1, Window.Quality);

        _game.Tap("tabSound");
        var volume = Row<ItemOptionSlider>(OptionType.MusicSound);
        volume.slider!.Value = 12;
        Assert.Equal(12, ExtensionsBase.Instance<IOptions>(StaticType.Options)!.GetValue(OptionType.MusicSound));
        Assert.Equal("12", volume.Object.GetComponentInChildren<Text>()!.Value);

        _game.Tap("close");
        Assert.Equal(Page.Base, VelmoreBase.UI!.CurrentPage);
        _game.Restart();
        _game.Begin();
        // Checked before the settings page is opened again, so the start itself must have applied
        // the stored values.
        Assert.Equal((true, 1), (Window.IsFullScreen, Window.Quality));
        _game.Open(Page.Settings);
        _game.Tap("tabSound");
        Assert.Equal(12, Row<ItemOptionSlider>(OptionType.MusicSound).slider!.Value);
    }

    [Fact]
    public void SwitchChangesThePlayersRecord()
    {
        var sound = ExtensionsBase.GetData<DataBool>(ReferenceType.Bools, "bools.settings.sound")!;
        _game.Open(Page.Settings);
        var toggle = _game.World.FindByName("sounds")!.GetComponentInChildren<Toggle>()!;
        Assert.Equal((true, true), (sound.Value, toggle.IsOn));
        _game.Host.Hand.Tap(toggle.Object);
        // The switch begins on, so one tap must turn the stored value off.
        Assert.False(sound.Value);
    }

    [Fact]
    public void ChosenLanguageIsSpokenAtOnce()
    {
        _game.Open(Page.Settings);
        _game.Tap("choose");
        for (var i = 0; i < 2; i++)
        {
            var names = Languages.GetComponentsInChildren<Text>().ConvertAll(static text => text.Value);
            Assert.Equal(["English", "Français", "Deutsch", "Español", "Русский"], names);
            // The first round taps child 1, Français, and expects \"Réglages\"; the second taps
            // child 2, Deutsch, and expects \"Einstellungen\". The names in the list must stay the
            // same in both.
            _game.Host.Hand.Tap(Languages.Children[i + 1]);
            _game.Host.Run(0.5);
            Assert.Equal(Page.Settings, VelmoreBase.UI!.CurrentPage);
            Assert.Equal(i == 0 ? "Réglages" : "Einstellungen", _game.World.Find<WindowSettings>()!.Object.Find("ribbon/title")!.GetComponent<Text>()!.Value);
            // A choice leads back to the settings, so the list has to be opened again for the next
            // round.
            _game.Open(Page.Language);
        }
    }

    private SceneObject Languages => _game.World.Find<WindowLanguage>()!.buttonParent!.Object;

    private IEnumerable<string> Tabs() => _game.World.FindByName("pane")!.GetComponentsInChildren<SettingGroup>().Select(static tab => tab.Object.Name);

    /// <summary>
    /// Single throws if the pane holds no row of this type or more than one, so the right tab has
    /// to be open first.
    /// </summary>
    private T Row<T>(OptionType type) where T : ItemOptionElement => _game.World.FindByName("pane")!.GetComponentsInChildren<T>().Single(row => row.Type == type);
}
