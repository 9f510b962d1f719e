using System.Reflection;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class ListenersTests
{
    /// <summary>Only what derives from <see cref="VelmoreBase"/> stops listening by itself when it is destroyed.</summary>
    [Fact]
    public void EveryComponentThatHearsMessagesLeavesByItself()
    {
        var types = Directory.GetFiles(AppContext.BaseDirectory, "Varnok.*.dll").SelectMany(static file => Assembly.LoadFrom(file).GetTypes())
            .Where(static type => type.IsAssignableTo(typeof(Component)) && type.IsAssignableTo(typeof(ISubscriber))).ToArray();
        Assert.True(types.Length > 200);
        Assert.DoesNotContain(types, static type => !type.IsAssignableTo(typeof(VelmoreBase)));
    }
}
