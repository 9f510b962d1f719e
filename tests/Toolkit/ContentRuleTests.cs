/*
 * Checks that ContentCheck reports animations that can't work and animations that code asks for
 * but a view lacks. The test writes a small template into a temporary folder, loads it through a
 * HeadlessHost and compares the full list of messages.
 */
using UTTools;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class ContentRuleTests : IDisposable
{
    private readonly string _content = Directory.CreateTempSubdirectory("varnok-content-").FullName;

    public void Dispose() => Directory.Delete(_content, recursive: true);

    [Fact]
    public void CheckFindsAnimationsWithoutTheirTargetAndThoseThatCodeAsksFor()
    {
        // Both assemblies are registered before the host loads the folder, since the template
        // names UTView and Asker as elements.
        ContentTypes.Register(typeof(UTView).Assembly);
        ContentTypes.Register(typeof(Asker).Assembly);
        Directory.CreateDirectory(Path.Combine(_content, "common/templates"));
        File.WriteAllText(Path.Combine(_content, "common/templates/Panel.xml"), """
            <Object>
              <Asker view="#box"/>
              <Object name="box">
                <UTView>
                  <sets>
                    <UTAnimation evnt="Open"><items><Item type="Color" target="icon"/><Item type="Alpha" target="icno"/><Item type="Size"/></items></UTAnimation>
                  </sets>
                </UTView>
                <Object name="icon"><Image/></Object>
              </Object>
            </Object>
            """);
        using var host = new HeadlessHost(content: _content);
        // The line given is that of the Object holding the component: 1 for the Asker, 3 for the
        // UTView in 'box'. The Color item has a proper target and yields no message.
        Assert.Equal(
            [
                "common/templates/Panel.xml:1: view: the view 'box' has no animation Close",
                "common/templates/Panel.xml:3: Open: the view has no picture or text 'icno'",
                "common/templates/Panel.xml:3: Open: Size needs a picture or a text as its target, not the whole view",
            ],
            ContentCheck.Run(host.World).ConvertAll(static error => error.ToString()));
    }

    /// <summary>
    /// Stands for code that plays Open and Close on a view. The template's view has a set for Open
    /// alone, so Close is reported.
    /// </summary>
    public sealed class Asker : Component
    {
        [Plays(UIAnimationEvent.Open, UIAnimationEvent.Close)]
        public UTView? view;
    }
}
