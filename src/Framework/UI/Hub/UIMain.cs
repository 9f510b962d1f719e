using System.Diagnostics;
using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The interface hub. Every message that it receives goes on to all its subscribers first; then it acts on it itself: it
/// turns requests for a page into <see cref="Message.SetPage"/> and swaps the part of the interface that is loaded.
/// </summary>
public class UIMain : StaticComponent, IUI
{
    /// <summary>When the parts of the interface are swapped.</summary>
    public UIInstantiateMode mode = UIInstantiateMode.PageChanging;

    // A part is a folder of templates: each is one screen.
    public string pathToLoading = "UI/Parts/Loading";
    public string pathToBase = "UI/Parts/Base";
    public string pathToBattle = "UI/Parts/Battle";

    /// <summary>Made once, with the first base part, and kept.</summary>
    public string pathToCommon = "UI/Parts/Common";

    public Canvas? canvas;
    public Vector2 referenceResolution = new(1920, 1080);
    public Transform? root;

    /// <summary>Number of the effect that follows the finger; below 0 there is none.</summary>
    public int trailEffect = -1;

    private string _currentPath = "";
    private bool _isCommonInstantiated;
    private Instantiator? _instantiator;

    public override StaticType StaticType => StaticType.UI;

    public Transform Root => root ?? Transform;

    /// <summary>The last page that was requested.</summary>
    public Page CurrentPage { get; private set; }

    /// <summary>The frame in which the part was swapped last. Its screens hear messages from the next one on.</summary>
    public long SwappedInFrame { get; private set; } = -1;

    public Canvas Canvas => canvas ??= Object.GetOrAdd<Canvas>();

    public float K => Canvas.ScaleFactor;

    public Vector2 ReferencedResolution => referenceResolution;

    public UTResolutionParams ResolutionParameters { get; private set; } = null!;

    private static Page LastPage => ExtensionsBase.Instance<IGameStateHandler>(StaticType.GameStateHandler)?.LastPage ?? Page.Base;

    /// <summary>A screen that fails must not keep the player from all others.</summary>
    public override void Event(Message message, params object?[] parameters) => Subscribers.DeliverInAnyCase(message, parameters);

    public override void Reaction(Message message, object?[] parameters)
    {
        Event(message, parameters);
        switch (message)
        {
            case Message.RequestPage:
                Request(parameters);
                break;
            case Message.LevelLoaded when mode == UIInstantiateMode.SceneLoading:
                var battle = parameters.Get<bool>();
                Instantiate(battle ? pathToBattle : pathToBase);
                SetPage(battle ? Page.Battle : Page.Base, parameters);
                break;
            case Message.ToShop:
                SetPage(Page.Shop);
                break;
            case Message.SignIn:
                SetPage(Page.Base);
                break;
            case Message.ToGameMode:
                SetPage(Page.GameMode);
                break;
            case Message.ToSettings:
                SetPage(Page.Settings);
                break;
            case Message.OptionCancel or Message.OptionOk:
                SetPage(LastPage == Page.ExitMenu ? Page.ExitMenu : Page.Base);
                break;
            case Message.ExitMenu:
                SetPage(Page.ExitMenu);
                break;
            case Message.ExitMenuReturn:
                SetPage(Page.Battle);
                break;
            case Message.ApplyExitWindow:
                CurrentPage = Page.ApplyExit;
                Event(Message.ApplyExitWindowData, parameters.Str(), parameters.Get<Page>());
                SetPage(Page.ApplyExit, parameters);
                break;
            case Message.ApplyWindowCancel:
                SetPage(LastPage);
                break;
            case Message.ToEquipment:
                SetPage(Page.Equipment);
                break;
        }
    }

    /// <summary>
    /// Makes a folder of screens the current part, in the next frame. The screens before it are destroyed; the new ones
    /// missed the message that led here, so the one to be seen first does not hide itself when it starts.
    /// </summary>
    public virtual void Instantiate(string path)
    {
        if (path == _currentPath) return;
        Trace($"{Object.Name} Instantiate: {path}");
        _currentPath = path;
        SwappedInFrame = World.Time.Frame;
        _instantiator?.DestroyAll();
        _instantiator = Instantiator.Create(Object, path);
        _instantiator.AddSubscriber(this);
    }

    protected override void OnCreate()
    {
        if (ExtensionsBase.Instance(StaticType) is { } other && other != this)
        {
            Object.Root.Destroy();
            return;
        }

        SaveInstance();
        Object.SurviveScenes();
    }

    protected override void OnStart()
    {
        ResolutionParameters = new UTResolutionParams(World.UI.Screen.Size, referenceResolution, Canvas);
        Listen(StaticType.SceneManager);
        if (pathToLoading.Length > 0) Instantiate(pathToLoading);
        else Instantiate(ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager) is { InBattle: true } ? pathToBattle : pathToBase);
        if (trailEffect >= 0) Object.AddComponent<FingerTrail>(trail => trail.trailEffect = trailEffect);
    }

    protected override void OnDestroy()
    {
        if (ExtensionsBase.Instance(StaticType) == this) DeleteInstance();
    }

    /// <summary>Shows a page without a swap of parts. What led to it goes along as one parameter.</summary>
    private void SetPage(Page page, object?[]? received = null)
    {
        CurrentPage = page;
        if (received != null) Event(Message.SetPage, page, received);
        else Event(Message.SetPage, page);
    }

    /// <summary>For those who build the game; players' logs stay short.</summary>
    [Conditional("DEBUG")]
    private void Trace(string line) => Log.Info(line, this);

    private void Request(object?[] parameters)
    {
        CurrentPage = parameters.Get<Page>();
        Trace($"Request page [{CurrentPage}]".FormatString("color:magenta"));
        if (ExtensionsBase.Exists(StaticType.CursorController))
            ExtensionsBase.Instance<ICursorController>(StaticType.CursorController)?.EnableCursor(CurrentPage != Page.Battle);
        var page = CurrentPage;
        Event(Message.SetPage, parameters);
        if (mode != UIInstantiateMode.PageChanging) return;
        switch (page)
        {
            case Page.Base:
                Instantiate(pathToBase);
                if (_isCommonInstantiated) break;
                _isCommonInstantiated = true;
                Instantiator.Create(Object, pathToCommon);
                break;
            case Page.Battle:
                Instantiate(pathToBattle);
                break;
            case Page.LoadingScreen:
                Instantiate(pathToLoading);
                break;
        }
    }
}
