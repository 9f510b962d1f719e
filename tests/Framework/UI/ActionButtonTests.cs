/*
 * Presses a button bound to an action and checks what the player pays and receives, once with an
 * advertisement as the price and once with gold. Start fills the action table, the interface hub
 * and the player's resources, then returns a button whose UIButtonADS refers to the action by the
 * id bonus. The results are read from the player's resources and from the messages that _ear hears
 * on the hub.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class ActionButtonTests : IDisposable
{
    private readonly Player _player = new(profile: static () => new ProfileBase()) { Tables = { [ReferenceType.Actions] = new Actions() } };
    private readonly Listener _ear = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void AdvertisementGrantsWhenItWasWatched()
    {
        var store = new SceneObject("Store").AddComponent<StoreFront>();
        var button = Start(new ReferenceActionADS { id = "bonus", price = new ReferencePriceAds { resourceId = "ads", amount = -1 }, reward = Reward });
        button.Press();
        // The press alone grants nothing; the 5 gems come with the callback that End runs with
        // true.
        Assert.Equal(0, Gems);
        store.End(watched: true);
        Assert.Equal(5, Gems);
        Assert.Contains(_ear.Heard, static heard => heard.Message == Message.RequestPage && heard.Parameters.Get<Page>() == Page.Congratulation);

        // Neither an advertisement broken off nor one that is unavailable adds to the 5 gems, and
        // the latter also shows a warning.
        button.Press();
        store.End(watched: false);
        store.Available = false;
        button.Press();
        Assert.Equal(5, Gems);
        Assert.Contains(_ear.Heard, static heard => heard.Message == Message.ShowWarning && heard.Parameters.Str() == "caption_ads_no_available");
    }

    [Fact]
    public void ResourceGrantsAtOnceAndOncePerPress()
    {
        new SceneObject("Tweens").AddComponent<TweenAnimation>();
        new SceneObject("Container").AddComponent<TweenContainer>();
        var button = Start(new ReferenceAction { id = "bonus", price = new ReferencePriceResource { resourceId = "gold", amount = 60, category = "test" }, reward = Reward });
        button.Press();
        // Both presses come before the host runs, yet one is paid: 100 - 60 leaves 40 gold and 5
        // gems.
        button.Press();
        _player.Host.Run(0.3);
        Assert.Equal((5, 40), (Gems, _player.Resource("gold").Value));
        // The 40 gold left are less than the price of 60, so this press ends in a warning with
        // both balances unchanged.
        button.Press();
        _player.Host.Run(0.3);
        Assert.Equal((5, 40), (Gems, _player.Resource("gold").Value));
        Assert.Contains(Message.ShowWarning, _ear.Messages);
    }

    private static ReferenceRewardUniversal Reward => new() { resourceId = "gems", amount = 5, category = "test" };

    private double Gems => _player.Resource("gems").Value;

    private Button Start(ReferenceActionBase action)
    {
        ((Actions)_player.Tables[ReferenceType.Actions]).items.Add(action);
        var hub = new SceneObject("Interface", null, rect: true).AddComponent<UIMain>();
        hub.AddSubscriber(_ear);
        _player.WithResource("gold", 100).WithResource("gems", 0).WithResource("ads", 0).Start();
        var widget = new SceneObject("Button", hub.Object, rect: true);
        var button = widget.AddComponent<Button>();
        widget.AddComponent<UIButtonADS>(static b => (b.actionId, b.showRewardWindow) = ("bonus", true));
        _player.Host.Step();
        return button;
    }

    /// <summary>A table with actions of every kind.</summary>
    private sealed class Actions() : ReferenceTable<ReferenceActionBase>(ReferenceType.Actions);
}
