using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class StartTests
{
    [Fact]
    public void TheServicesThatAllGamesShareStartWithoutAComplaint()
    {
        ContentTypes.Register(typeof(StaticBehaviour).Assembly);
        ContentTypes.Register(typeof(ProfileSarvanes).Assembly);
        using var host = new HeadlessHost();
        Instantiator.Create(new SceneObject("System"), "SystemInstantiator");
        host.Step(30);

        StaticType[] services = [StaticType.Coroutines, StaticType.EventsQueue, StaticType.Pool, StaticType.ResourcesLoader, StaticType.SceneManager];
        Assert.All(services, static service => Assert.True(ExtensionsBase.Exists(service)));
        Assert.Empty(host.Errors);
    }
}
