using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Holds the mouse pointer while somebody plays and lets it go for windows, and while its key is held.</summary>
public class CursorController : StaticBehaviour, ICursorController
{
    public override StaticType StaticType => StaticType.CursorController;

    /// <summary>A battle goes on behind its tables and questions, which need the pointer.</summary>
    private bool IsPlaying =>
        (ExtensionsBase.Instance<IGameStateHandler>(StaticType.GameStateHandler)?.CurrentPage ?? UI?.CurrentPage) == Page.Battle && !World.FindAll<Window>().Exists(static window => window.OnScreen && window.Object.GetComponentInChildren<Button>() != null);

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.LockCursor) StartRoutine(Follow());
        if (message != Message.Button || parameters.Get<ButtonKey>() != ButtonKey.Cursor) return;
        if (ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager) is not { InBattle: true }) return;
        switch (parameters.Get<ButtonMode>())
        {
            case ButtonMode.Down:
                EnableCursor(true);
                break;
            case ButtonMode.Up when IsPlaying:
                EnableCursor(false);
                break;
        }
    }

    public virtual void EnableCursor(bool enable)
    {
        if (DevelopmentInfo?.PlatformType == PlatformType.Mobile) return;
        Log.Info($"EnableCursor: {enable}", this);
        World.Window.Cursor = enable ? CursorMode.Free : CursorMode.Locked;
        World.Window.IsCursorVisible = enable;
    }

    protected override void OnStart()
    {
        Listen(StaticType.Input);
        Listen(StaticType.UI);
    }

    protected override void OnDestroy()
    {
        DeleteInstance();
    }

    /// <summary>Whoever asks knows only of his own window. In the next frame all of them stand as they will.</summary>
    private IEnumerator Follow()
    {
        yield return null;
        if (ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager) is { InBattle: true }) EnableCursor(!IsPlaying);
    }
}
