namespace Varnok;

/// <summary>Has the scene service choose a map when a battle is wanted without one.</summary>
public class GameOrderLogic : StaticComponent
{
    public override StaticType StaticType => StaticType.GameOrderLogic;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ToBattle && string.IsNullOrEmpty(parameters.Str())) Event(Message.LoadLevelRequest);
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.SceneManager) is { } scenes) AddSubscriber(scenes);
    }
}
