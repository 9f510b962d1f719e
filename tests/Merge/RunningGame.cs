using Varnok.Engine;

namespace Varnok.Tests;

/// <summary>The merge game with its own content, past the question for consent.</summary>
internal sealed class RunningGame : IDisposable
{
    public RunningGame()
    {
        ContentTypes.Register(typeof(UIMain).Assembly);
        ContentTypes.Register(typeof(ProfileSarvanes).Assembly);
        Start();
    }

    public HeadlessHost Host { get; } = new();

    public void Restart()
    {
        Host.World.Quit();
        Host.Restart();
        Start();
    }

    public void Open(Page page)
    {
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, page);
        Host.Run(0.5);
    }

    /// <summary>Offers and other windows open by themselves only after it. It has to be done again after a restart.</summary>
    public static void FinishTutorial() =>
        ExtensionsBase.GetData<DataTutorial>(ReferenceType.Tutorials, "tutorials.main")!.IsCompleted = true;

    public SceneObject Find(string name) => Host.World.FindByName(name)!;

    public void Tap(string name)
    {
        // The window may have changed its size.
        Host.Step();
        Host.Hand.Tap(Find(name));
        Host.Run(0.3);
    }

    public void Dispose() => Host.Dispose();

    private void Start()
    {
        Host.World.Content.Variant = "merge";
        Host.World.Scenes.Load("Start");
        for (var i = 0; i < 600 && VelmoreBase.UI is not { CurrentPage: not Page.None }; i++) Host.Step();
        Open(Page.Base);
    }
}
