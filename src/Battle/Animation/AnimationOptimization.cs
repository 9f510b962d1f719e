using Varnok.Engine;

namespace Varnok;

/// <summary>Lets only every second clip player run while the camera is far away. Belongs to the scene whose camera it follows.</summary>
public class AnimationOptimization : StaticComponent, IAnimationController
{
    public bool enableOptimization = true;

    private readonly List<ClipPlayer> animations = [];
    private bool allAnimationsEnabled = true;

    public override StaticType StaticType => StaticType.AnimationController;

    public virtual void AddAnimation(ClipPlayer animation)
    {
        animations.Add(animation);
        if (enableOptimization) animation.Enabled = allAnimationsEnabled || animations.Count % 2 == 0;
    }

    public virtual void RemoveAnimation(ClipPlayer animation) => animations.Remove(animation);

    public virtual void AddAnimator(Animator animator) { }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.ZoomPercent) EnableHalfAnimatons(parameters.Get<bool>());
    }

    protected override void OnCreate() => SaveInstance();

    protected override void OnStart() => ExtensionsBase.AddSubscriber(StaticType.MainCamera, this);

    protected override void OnDestroy()
    {
        Event(Message.DestroyStatic, StaticType);
        if (ExtensionsBase.Instance(StaticType) == this) DeleteInstance();
        ExtensionsBase.RemoveSubscriber(StaticType.MainCamera, this);
    }

    private void EnableHalfAnimatons(bool value)
    {
        if ((!value && !enableOptimization) || value == allAnimationsEnabled) return;
        allAnimationsEnabled = value;
        Log.Info($"Enable all animations: {allAnimationsEnabled}; {animations.Count}".FormatString("color:green"), this);
        for (var i = 0; i < animations.Count; i++) animations[i].Enabled = allAnimationsEnabled || i % 2 == 0;
    }
}
