/*
 * Keeps a list of clip players and switches half of them off when the camera's message asks for
 * it. The component registers itself as the scene's controller, listens to the main camera, and
 * turns ZoomPercent into EnableHalfAnimatons: true runs all players, false every second one.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Lets only every second clip player run while the camera is far away. Belongs to the scene whose camera it follows. No game uses it.</summary>
public class AnimationOptimization : StaticComponent, IAnimationController
{
    public bool enableOptimization = true;

    private readonly List<ClipPlayer> _animations = [];
    private bool _allAnimationsEnabled = true;

    public override StaticType StaticType => StaticType.AnimationController;

    public virtual void AddAnimation(ClipPlayer animation)
    {
        _animations.Add(animation);
        if (enableOptimization) animation.Enabled = _allAnimationsEnabled || _animations.Count % 2 == 0;
    }

    public virtual void RemoveAnimation(ClipPlayer animation) => _animations.Remove(animation);

    /// <summary>
    /// Animators are accepted but not thinned out.
    /// </summary>
    public virtual void AddAnimator(Animator animator) { }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.ZoomPercent) EnableHalfAnimatons(parameters.Get<bool>());
    }

    protected override void OnCreate() => SaveInstance();

    protected override void OnStart() => Listen(StaticType.MainCamera);

    protected override void OnDestroy()
    {
        Event(Message.DestroyStatic, StaticType);
        // Gives up the registration only if it is still this component's, so that another one is
        // not removed.
        if (ExtensionsBase.Instance(StaticType) == this) DeleteInstance();
    }

    private void EnableHalfAnimatons(bool value)
    {
        // Going down to half needs the option; going back to all does not, so players can be
        // restored after it is turned off.
        if ((!value && !enableOptimization) || value == _allAnimationsEnabled) return;
        _allAnimationsEnabled = value;
        Log.Info($"Enable all animations: {_allAnimationsEnabled}; {_animations.Count}".FormatString("color:green"), this);
        // Of five players, those at 0, 2 and 4 keep running.
        for (var i = 0; i < _animations.Count; i++) _animations[i].Enabled = _allAnimationsEnabled || i % 2 == 0;
    }
}
