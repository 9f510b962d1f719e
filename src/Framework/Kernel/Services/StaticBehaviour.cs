namespace Varnok;

/// <summary>
/// Base of services that are components: registered from creation to destruction, kept when the scene changes. A
/// service subscribes to others in its start hook, when all that were created together are registered.
/// </summary>
public abstract class StaticBehaviour : StaticComponent
{
    public override string Description
    {
        get => $"[{StaticType}] {Object.Name}";
        set => Object.Name = value;
    }

    protected override void OnCreate()
    {
        Object.SurviveScenes();
        SaveInstance();
    }

    protected override void OnDestroy()
    {
        Event(Message.DestroyStatic, StaticType);
        DeleteInstance();
    }
}
