using Varnok.Engine;

namespace Varnok;

/// <summary>The settings of one tween, as content gives them to a <see cref="TweenBehaviour"/>. No game uses it.</summary>
public abstract class TweenBase
{
    public bool use;

    /// <summary>Seconds of one way.</summary>
    public float time = 0.05f;

    /// <summary>Seconds before each cycle.</summary>
    public float delay = -1;

    /// <summary>Below 0: until it is stopped.</summary>
    public int cycles = 1;

    public TweenMode mode = TweenMode.PingPong;
    public Transform? transform;

    /// <summary>Called at the end of every cycle.</summary>
    public Action? OnEndTween { get; set; }

    /// <summary>Starts the tween; false if it is switched off or cannot run.</summary>
    public virtual bool Start() => use;

    public virtual void Stop() => transform?.StopAllTweens();

    public void OnEndTweenMethod() => OnEndTween?.Invoke();
}
