/*
 * Checks how prices and resource counters are shown, from the reference rows of gold and gems to
 * the texts, the icon and the button. The constructor starts a player with those two resources and
 * then adds the interface, the item factory and the loader, which the items need before they can
 * be created. Views are made under the screen by UIItemType.Create. They change through UpdateItem
 * or Initialize, and a counter also through the record that it follows.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class PriceViewTests : IDisposable
{
    private readonly Player _player;
    private readonly SceneObject _screen;

    public PriceViewTests()
    {
        ContentTypes.Register(typeof(UIMain).Assembly);
        _player = new Player()
            .With(
                new ReferenceResource { id = "resources.gold", icon = "icons/gold", defaultValue = 1250 },
                new ReferenceResource { id = "resources.gems", icon = "icons/gem", defaultValue = 7, pageOnClick = Page.GemShop })
            .Start();
        _screen = new SceneObject("Interface", null, rect: true);
        _screen.AddComponent<UIMain>();
        new SceneObject("Items").AddComponent<ItemsFactory>();
        new SceneObject("Loader").AddComponent<ResourcesLoader>();
    }

    public void Dispose() => _player.Dispose();

    /// <summary>
    /// The amount is 1250 in each row and shows as 1.2k. The format is put round it, so "+{0}!"
    /// gives "+1.2k!", and an empty format leaves the bare amount. Reversing swaps the two sides,
    /// and a hide option empties one side without moving the other.
    /// </summary>
    [Theory]
    [InlineData("", "", false, PriceViewOption.None, "", "1.2k")]
    [InlineData("for", "+{0}!", false, PriceViewOption.None, "for", "+1.2k!")]
    [InlineData("for", "", true, PriceViewOption.None, "1.2k", "for")]
    [InlineData("for", "", false, PriceViewOption.HideLeft, "", "1.2k")]
    [InlineData("for", "", false, PriceViewOption.HideRight, "for", "")]
    public void PriceShowsAmountAndLabel(string label, string format, bool reversed, PriceViewOption option, string left, string right)
    {
        var view = Create(Gold(1250, label, format), reversed, new List<PriceViewOption> { option });
        Assert.Equal((left, right, "icons/gold"), (Seen(view.textLeft), Seen(view.textRight), view.valutaIcon!.Sprite!.Path));
        Assert.Equal("ItemPriceView[row]", view.Object.Name);
        Assert.Empty(_player.Host.Errors);
    }

    [Fact]
    public void PriceOnADisabledButtonIsPale()
    {
        // The button is disabled before the view is made beneath it, so the first colour is
        // already the pale one.
        var button = new SceneObject("Button", _screen, rect: true).AddComponent<Button>(static b => b.Interactable = false);
        var view = Create(Gold(5), button);
        var pale = view.textRight!.Color;
        button.Interactable = true;
        // Takes the colour anew from the state of the button, which has just been enabled.
        view.UpdateFonts();
        Assert.NotEqual(pale, view.textRight.Color);
        var red = Gold(5);
        // A colour in the row itself goes before the one that the view would choose.
        red.color = Theme.Gold;
        view.UpdateItem(red);
        Assert.Equal(Theme.Gold, view.textRight.Color);
    }

    [Fact]
    public void MissingPriceIsReportedAndChangesNothing()
    {
        var view = Create(Gold(5));
        view.UpdateItem(null);
        Assert.Equal("5", view.textRight!.Value);
        // The name in the message holds the id of the row, which tells the failing item from
        // others of its type.
        Assert.Equal(["Error of update ItemPriceView by null IPrice for item ItemPriceView[row]"], _player.Host.Errors);
    }

    [Fact]
    public void CounterFollowsItsRecordAndOpensItsPage()
    {
        var gold = _player.Resource("resources.gold");
        var gems = _player.Resource("resources.gems");
        var counter = UIItemType.ItemResource.Create<ItemResource>(_screen.Transform, gold, 0, 3)!;
        // The counter writes 1250 as 1k, without the decimal that a price has. Gold names no page
        // to open, so its button is hidden.
        Assert.Equal(("1k", false), (counter.value!.Value, counter.button!.Object.ActiveSelf));
        gold.Set(999);
        // The counter is read after a step, by which time the change of the record has reached its
        // text.
        _player.Host.Step();
        Assert.Equal("999", counter.value.Value);

        counter.Initialize(gems, 0);
        // The counter has moved on to gems, so a change of gold must no longer reach it.
        gold.Set(1);
        Assert.Equal(("7", true), (counter.value.Value, counter.button.Object.ActiveSelf));
        _player.Host.Step();
        counter.buttonMain!.Press();
        Assert.Equal(Page.GemShop, VelmoreBase.UI!.CurrentPage);

        // A destroyed counter must let go of its record: gems go to 8 and the text stays at 7.
        counter.DestroySelf();
        _player.Host.Step();
        gems.Set(8);
        Assert.Equal("7", counter.value.Value);
        Assert.Empty(_player.Host.Errors);
    }

    /// <summary>
    /// A text that is switched off counts as empty, as the player sees neither.
    /// </summary>
    private static string Seen(Text? text) => text!.Object.ActiveInHierarchy ? text.Value : "";

    /// <summary>
    /// The right text of the row is not a label but the format for the amount.
    /// </summary>
    private static ReferencePriceResource Gold(double amount, string label = "", string format = "") =>
        new(ReferenceType.Resources, "resources.gold", amount) { id = "row", textLeft = label, textRight = format };

    private ItemPriceView Create(params object[] parameters) => UIItemType.ItemPriceView.Create<ItemPriceView>(_screen.Transform, parameters)!;
}
