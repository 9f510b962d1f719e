/*
 * Runs Options against tables written to the stage and checks how values are loaded, changed,
 * announced, taken back and saved. The constructor writes three options and adds Localization
 * before Options. Send passes a message to the hub and returns what was heard from then on, and
 * Restart replaces the Options object, so that a test sees what was kept.
 */
using Varnok.UI;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class OptionsTests : IDisposable
{
    private readonly Stage _stage = new();
    private Options _options;

    public OptionsTests()
    {
        Write("language", OptionType.Language, OptionsGroupType.Game, 2);
        Write("music", OptionType.MusicSound, OptionsGroupType.Sound, 60, 80);
        Write("quality", OptionType.Quality, OptionsGroupType.Video, 2);
        _stage.Add<Localization>(static l => l.availableLanguages = [Language.English, Language.French, Language.German]);
        _options = _stage.Add<Options>();
        _stage.Host.Step();
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void KeptValuesComeBackAndTheirRangeFollowsTheDevice()
    {
        Assert.Equal((60, 80), (Music.Value.current, Music.Value.max));
        // Value 2 is the third of the available languages, counted from zero.
        Assert.Equal(nameof(Language.German), Get(OptionType.Language).GetValue());
        Music.Value.current = 140;
        Send(Message.SettingsSave);

        // An option that came with a newer version has no value yet.
        Write("taps", OptionType.CommonSound, OptionsGroupType.Sound, 30, 50);
        Restart();
        // The kept 140 is loaded as it is, but the maximum is 100 and no longer the 80 of the
        // table.
        Assert.Equal((140, 100), (Music.Value.current, Music.Value.max));
        // The order in the tuple matters: GetValue runs first and cuts 140 down to 100 in Value,
        // where current is read after it.
        Assert.Equal((100f, 100), (Music.GetValue(), Music.Value.current));
        Assert.Equal(30, _options.GetValue(OptionType.CommonSound));
        Assert.Equal(0, _options.GetValue(OptionType.Gamma));
    }

    [Fact]
    public void ChangeIsToldToRowsAndToWhoeverPlaysIt()
    {
        Assert.Equal(["OptionChanged", "OptionSet Sound 1", "OptionApply Sound 1 MusicSound 20"], Send(Message.OptionChanged, 20f, OptionType.MusicSound));
        var row = _stage.Add<ItemOption>(static r => r.uiElement = new Knob());
        row.Init(0, 0, "", "", "", Music);
        // The row supplies 33 through Knob, and the change is applied twice for one save.
        Assert.Equal(2, Send(Message.OptionSave, row).Count(static line => line == "OptionApply Sound 1 MusicSound 33"));
        Assert.Equal(["OptionChanged"], Send(Message.OptionChanged, 20f, OptionType.Contrast));
    }

    [Fact]
    public void SettingsCanBeAcceptedOrTakenBack()
    {
        Send(Message.ToSettings);
        Send(Message.OptionChanged, 0f, OptionType.Quality);
        Assert.Equal(0, _stage.Host.World.Window.Quality);
        // Cancelling another page keeps the change; cancelling Settings brings back 2 in the
        // option and in the window.
        Send(Message.CancelPage, Page.Shop);
        Assert.Equal(0, _options.GetValue(OptionType.Quality));
        Send(Message.CancelPage, Page.Settings);
        Assert.Equal((2, 2), (_options.GetValue(OptionType.Quality), _stage.Host.World.Window.Quality));

        Send(Message.OptionChanged, 1f, OptionType.Quality);
        // Four groups are applied in turn, About with no options in it, and the save comes last.
        Assert.Equal(["OptionApply About 0", "OptionApply Game 1", "OptionApply Sound 1", "OptionApply Video 1", "SettingsSave"],
            Send(Message.OptionOk).Where(static line => line.StartsWith("OptionApply", StringComparison.Ordinal) || line == "SettingsSave"));
        Restart();
        Assert.Equal((1, 1), (_options.GetValue(OptionType.Quality), _stage.Host.World.Window.Quality));
    }

    /// <summary>
    /// Index 2 picks the size 1920 wide, and 99 is brought down to the same one; 0 picks 1280.
    /// </summary>
    [Theory]
    [InlineData(2, 1920)]
    [InlineData(99, 1920)]
    [InlineData(0, 1280)]
    public void SizePastTheListIsTheLastOne(float index, int width)
    {
        Write("size", OptionType.Resolution, OptionsGroupType.Video, 1);
        Write("full", OptionType.FullScreen, OptionsGroupType.Video, 1);
        Restart();
        // Starts from a width that no case expects, so the check cannot pass on a size left from
        // before.
        _stage.Host.World.Window.SetResolution(800, 600, false);
        Send(Message.OptionChanged, 0f, OptionType.FullScreen);
        Send(Message.OptionChanged, index, OptionType.Resolution);
        Assert.Equal(width, _stage.Host.World.Window.Resolution.Width);
    }

    private OptionEntity Music => Get(OptionType.MusicSound);

    /// <summary>
    /// Works on the entities that Options uses itself: 140 set on Music is what SettingsSave keeps.
    /// Single throws unless exactly one option has the type.
    /// </summary>
    private OptionEntity Get(OptionType type) => _stage.Host.World.Resources.LoadAll<OptionEntity>("Entities/Options").Single(option => option.Type == type);

    private void Restart()
    {
        _options.Object.Destroy();
        // The step lets the old object go before the new one is added.
        _stage.Host.Step();
        _options = _stage.Add<Options>();
    }

    /// <summary>What goes over the hub when a message does; of a dictionary its size.</summary>
    private List<string> Send(Message message, params object[] parameters)
    {
        var before = _stage.Heard.Count();
        _stage.Hub.Reaction(message, parameters);
        // Parameters are written out for OptionSet and OptionApply alone; other messages give just
        // their name.
        return [.. _stage.Ear.Skip(before).Select(static heard => string.Join(' ', [heard.Message, .. heard.Message is Message.OptionSet or Message.OptionApply ? heard.Parameters.Select(Short) : []]))];

        static object? Short(object? value) => value is Dictionary<OptionType, IOptionEntity> some ? some.Count : value;
    }

    private void Write(string name, OptionType type, OptionsGroupType group, int value, int max = 9) =>
        _stage.Write($"tables/Entities/Options/{name}.json", $$"""
            { "id": {{(int)type}}, "type": "{{type}}", "groupType": "{{group}}", "defaultValue": { "min": 0, "current": {{value}}, "max": {{max}} } }
            """);

    private sealed class Knob : IItemOptionElement
    {
        public OptionType Type { get; set; }

        public float GetValue() => 33;

        public void SetValue(float value) { }

        public void OnValueChange() { }
    }
}
