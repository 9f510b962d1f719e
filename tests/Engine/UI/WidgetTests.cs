using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class WidgetTests
{
    [Fact]
    public void ADisabledButtonDoesNothingAndHidesWhatLiesBehind()
    {
        using var ui = new Ui();
        var clicks = new List<string>();
        var back = ui.Box("back", 0, 0, 400, 400);
        ui.Listen(back, clicks, PointerKind.Tap);
        var group = ui.Box("group", 0, 0, 400, 400, back).AddComponent<CanvasGroup>();
        var button = ui.Box("button", 0, 0, 100, 100, group.Object).AddComponent<Button>();
        button.Click += () => clicks.Add("click");

        ui.Hand.Tap(50, 50);
        button.Interactable = false;
        ui.Hand.Tap(50, 50);
        button.Interactable = true;
        group.Interactable = false;
        ui.Hand.Tap(50, 50);
        group.Interactable = true;
        button.ClearClicks();
        ui.Hand.Tap(50, 50);

        Assert.Equal(["click"], clicks);
    }

    [Fact]
    public void ChangesAreToldOnlyWhenTheValueChanges()
    {
        using var ui = new Ui();
        var told = new List<object>();
        var toggle = ui.Box("toggle", 0, 0, 50, 50).AddComponent<Toggle>();
        var slider = ui.Box("slider", 0, 0, 50, 50).AddComponent<Slider>();
        var choice = ui.Box("choice", 0, 0, 50, 50).AddComponent<Dropdown>();
        choice.AddOptions(["a", "b", "c"]);
        // Listeners that write back what they hear must not go round in circles.
        toggle.Changed += on => { told.Add(on); toggle.IsOn = on; };
        slider.Changed += value => { told.Add(value); slider.Value = value; };
        choice.Changed += index => { told.Add(index); choice.Index = index; };

        toggle.IsOn = true;
        toggle.IsOn = true;
        slider.Value = 0;
        slider.Value = 7;
        slider.Value = 1;
        choice.Index = 0;
        choice.Index = 2;
        choice.Index = 5;

        Assert.Equal([true, 1f, 2], told);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGroupKeepsOneToggleOnUnlessNoneIsAllowed(bool allowNone)
    {
        using var ui = new Ui();
        var group = ui.Root.AddComponent<ToggleGroup>(g => g.AllowNone = allowNone);
        var toggles = Enumerable.Range(0, 2).Select(i => ui.Box($"t{i}", i * 100, 0, 100, 100).AddComponent<Toggle>(t => t.Group = group)).ToList();

        ui.Hand.Tap(50, 50);
        ui.Hand.Tap(150, 50);
        Assert.Equal([false, true], toggles.Select(t => t.IsOn));
        ui.Hand.Tap(150, 50);
        Assert.Equal(!allowNone, toggles[1].IsOn);
    }

    [Fact]
    public void ASliderFollowsThePointerAndItsSteps()
    {
        using var ui = new Ui();
        var slider = ui.Box("slider", 0, 0, 400, 40).AddComponent<Slider>(s => (s.Min, s.Max, s.WholeNumbers) = (0, 10, true));

        ui.Hand.Drag(new Vector2(40, 20), new Vector2(290, 20));
        Assert.Equal(7, slider.Value);
        ui.Hand.Drag(new Vector2(40, 20), new Vector2(900, 20));
        Assert.Equal(10, slider.Value);
    }

    [Fact]
    public void ADropdownOpensOnTopChoosesAndClosesByAPressBeside()
    {
        using var ui = new Ui();
        var box = ui.Box("choice", 0, 600, 200, 50);
        var choice = box.AddComponent<Dropdown>();
        choice.Options.AddRange(["a", "b", "c"]);
        ui.Box("cover", 0, 0, 800, 550).AddComponent<Image>();

        ui.Hand.Tap(box);
        Assert.True(choice.IsOpen);
        ui.Hand.Tap(ui.Host.World.FindByName("row1")!);
        Assert.Equal((1, false), (choice.Index, choice.IsOpen));

        ui.Hand.Tap(box);
        ui.Hand.Tap(1500, 900);
        Assert.Equal((1, false), (choice.Index, choice.IsOpen));
    }
}
