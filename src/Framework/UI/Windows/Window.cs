using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A screen. It is visible on its pages, tells when it opens and closes, and closes towards the page from which the
/// player came. Subclasses fill themselves in <see cref="AfterShow"/> from what came with the request. What a window
/// follows while it is open is let go when it hides.
/// </summary>
public abstract class Window : UISender, ISubscriber
{
    /// <summary>Told to everybody when the window opens and closes.</summary>
    public WindowType type;

    /// <summary>The pages on which the window is visible; the base page if none is given.</summary>
    public List<Page> pages = [];

    /// <summary>Services to which the window listens; the interface hub if none is given.</summary>
    public List<StaticType> senders = [];

    public bool hideOnStart = true;

    /// <summary>Where the window stands each time it shows.</summary>
    public Vector2 anchoredPosition;

    /// <summary>Fill the parent each time it shows.</summary>
    public bool alignToScreenSize;

    // Numbers of sounds; below 0 there is none.
    [ContentKey("sound")]
    public int soundShow = -1;

    [ContentKey("sound")]
    public int soundHide = -1;

    /// <summary>Where closing leads, unless the request that showed the window named a page.</summary>
    public Page pageOnClose = Page.Base;

    /// <summary>The back key closes the window. On each page one window answers it; displays and notices don't.</summary>
    public bool closesOnBackKey = true;

    public Button? closeWindowButton;

    private Page _defaultPageOnClose;
    private bool _firstHideComplete;
    private Routine? _closeWindowCoroutine;
    private long _shownInFrame = -1;

    /// <summary>What was followed before the window opened stays when it hides.</summary>
    private int _followedAlways = int.MaxValue;

    public override string Description
    {
        get => $"[Window] {this.GetName()}";
        set => Object.Name = value;
    }

    /// <summary>Whether the window is visible, as far as it knows.</summary>
    public bool OnScreen { get; private set; } = true;

    /// <summary>A close was asked for, and the window has not shown again since.</summary>
    protected bool ToClose { get; private set; } = true;

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.SetPage) return;
        var show = pages.Contains(parameters.Get<Page>());
        if (show) pageOnClose = parameters.Get<Page>(1) is var back and not Page.None ? back : _defaultPageOnClose;
        Show(show, parameters);
    }

    protected override void OnStart()
    {
        _defaultPageOnClose = pageOnClose;
        if (senders.Count == 0) senders = [StaticType.UI];
        Initialize();
        foreach (var sender in senders) Listen(sender);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        if (pages.Count == 0) pages = [Page.Base];
        closeWindowButton?.Click += OnCloseWindowClick;
    }

    public virtual void Initialize()
    {
        if (hideOnStart) Show(false);
        // What is seen from the start has never been shown, and stands where it would.
        else if (anchoredPosition != Vector2.Zero) Rect.AnchoredPosition = anchoredPosition;
        _firstHideComplete = true;
    }

    /// <summary>Nothing happens if the window is already as wanted: a second request does not fill it anew.</summary>
    public virtual void Show(bool show, params object?[] parameters)
    {
        if (show == OnScreen) return;
        OnScreen = show;
        Object.SetActive(show);
        if (!show)
        {
            Unfollow(_followedAlways);
            AfterHide(parameters);
            return;
        }

        _followedAlways = FollowedCount;
        _shownInFrame = World.Time.Frame;
        if (alignToScreenSize) Rect.Stretch();
        Rect.AnchoredPosition = anchoredPosition;
        AfterShow(parameters);
    }

    /// <summary>The window has appeared; the parameters are those of the request.</summary>
    public virtual void AfterShow(object?[] parameters)
    {
        if (type != WindowType.None) ExtensionsBase.Reaction(StaticType.UI, Message.WindowOpened, type);
        if (soundShow >= 0) Sounds?.Play(soundShow);
        ToClose = false;
    }

    /// <summary>
    /// The window has gone: the next of the pop-ups that wait may come, unless the player has opened another window. Then
    /// it comes when that one closes.
    /// </summary>
    public virtual void AfterHide(object?[] parameters)
    {
        if (type != WindowType.None) ExtensionsBase.Reaction(StaticType.UI, Message.WindowClosed, type);
        if (parameters.Get<Page>() is Page.None or Page.Base or Page.Main) EventsQueue?.SendFromQueue();
        if (soundHide >= 0 && _firstHideComplete) Sounds?.Play(soundHide);
    }

    /// <summary>
    /// Asks for the page to return to, at once or after a time. Hiding the window calls a timed close off, or it would
    /// take the player away from a page opened since.
    /// </summary>
    public virtual void Close(float timeout = -1, params object?[] parameters)
    {
        ToClose = true;
        StopRoutine(_closeWindowCoroutine);
        if (timeout > 0) _closeWindowCoroutine = StartRoutine(After(timeout, RequestPageOnClose));
        else RequestPageOnClose();
    }

    public virtual void OnCloseWindowClick()
    {
        if (closeWindowButton == null)
        {
            Close();
            return;
        }

        // A quick hand is already at the next button while this one springs back.
        var leave = Object.GetComponent<SoftLeave>();
        leave?.IsGoing = true;
        closeWindowButton.Transform.TweenScale(() =>
        {
            leave?.IsGoing = false;
            Close();
        });
    }

    /// <summary>Does something later, even if the window is hidden by then.</summary>
    public void DelayedAction(float delay, Action action)
    {
        if (Coroutines is { } host) host.StartStaticCoroutine(new object(), After(delay, action));
        else StartRoutine(After(delay, action));
    }

    /// <summary>The key that led back to this window must not close it too.</summary>
    protected override void OnFrame()
    {
        if (!closesOnBackKey || _shownInFrame == World.Time.Frame) return;
        if (World.Input.KeyPressed(Key.Escape) && DataTutorial is not { IsCompleted: false }) Close();
    }

    private static IEnumerator After(float seconds, Action action)
    {
        yield return new WaitInterfaceSeconds(seconds);
        action();
    }

    private void RequestPageOnClose()
    {
        if (pageOnClose != Page.None) Pages.Open(pageOnClose);
    }
}
