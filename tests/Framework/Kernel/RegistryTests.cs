/*
 * Describes how services are found by their StaticType key, how long they stay findable and what
 * happens when they end. PoolManager serves as the sample service: adding it to the game registers
 * it, and destroying its object followed by a host step takes it out. ExtensionsBase asks the
 * registry at each call, while VelmoreBase.Pool holds on to what it found.
 */
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class RegistryTests : IDisposable
{
    private readonly GameFixture _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AKeyAnswersWithItsLatestServiceUntilAnyOfThemEnds()
    {
        var first = _game.Add<PoolManager>();
        var second = _game.Add<PoolManager>();
        Assert.Same(second, ExtensionsBase.Instance<IPool>(StaticType.Pool));

        // The older service is the one destroyed, yet the key is left empty: it does not fall back
        // to second, which still exists.
        first.Object.Destroy();
        _game.Host.Step();
        Assert.False(ExtensionsBase.Exists(StaticType.Pool));
    }

    [Fact]
    public void AServiceSaysFarewellWhileItCanStillBeFound()
    {
        IStatic? found = null;
        // The lookup runs inside the delivery, so finding the pool proves that the farewell is
        // sent before the key is cleared.
        var listener = new Listener(then: (_, parameters) => found = ExtensionsBase.Instance(parameters.Get<StaticType>()));
        var pool = _game.Add<PoolManager>();
        pool.AddSubscriber(listener);

        pool.Object.Destroy();
        _game.Host.Step();
        Assert.Equal([Message.DestroyStatic], listener.Messages);
        Assert.Same(pool, found);
        Assert.Null(ExtensionsBase.Instance(StaticType.Pool));
    }

    [Fact]
    public void AServiceOfAnotherKindIsReportedAndAMissingOneIsNot()
    {
        _game.Add<PoolManager>();
        Assert.Null(ExtensionsBase.Instance<IWays>(StaticType.Ways));
        // The pool is there but is no IWays, so the answer is null plus a log line.
        Assert.Null(ExtensionsBase.Instance<IWays>(StaticType.Pool));
        Assert.Equal(["Static with type Pool not initialized! Fix IT!"], _game.Log);
    }

    [Fact]
    public void AnAccessorKeepsWhatItFoundForAsLongAsTheWorldLasts()
    {
        // A failed lookup is not remembered, or the next access would miss first.
        Assert.Null(VelmoreBase.Pool);
        var first = _game.Add<PoolManager>();
        Assert.Same(first, VelmoreBase.Pool);
        _game.Add<PoolManager>();
        Assert.Same(first, VelmoreBase.Pool);

        // The last scene's has gone, this scene's follows.
        first.Object.Destroy();
        _game.Host.Step();
        Assert.Same(_game.Add<PoolManager>(), VelmoreBase.Pool);

        _game.Host.Restart();
        Assert.Null(VelmoreBase.Pool);
        Assert.False(ExtensionsBase.Exists(StaticType.Pool));
    }

    [Fact]
    public void ServicesOutliveTheirScene()
    {
        _game.Write("scenes/Start.xml", """<Scene><Node name="system"><Node name="pool"><PoolManager/></Node></Node><Node name="sea"/></Scene>""");
        _game.Write("scenes/Next.xml", "<Scene/>");
        _game.World.Scenes.Load("Start");
        _game.World.Scenes.Load("Next");
        _game.Host.Step();
        Assert.True(ExtensionsBase.Exists(StaticType.Pool));
        // The sea being gone proves that the scene really was replaced, so the pool did not
        // survive merely because nothing was unloaded.
        Assert.Null(_game.World.FindByName("sea"));
    }
}
