namespace Varnok;

/// <summary>Answers everybody who asks for a tip with one of them.</summary>
public class Tips : SenderComponent
{
    public string TipEntitiesPath = "Entities/Tips";

    private List<TipEntity> _tips = [];

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.GetTip && GetTip() is { } tip) Event(Message.SendTip, tip);
    }

    public TipEntity? GetTip() => _tips.RandomElement();

    protected override void OnCreate() => Object.SurviveScenes();

    protected override void OnStart()
    {
        _tips = World.Resources.LoadAll<TipEntity>(TipEntitiesPath);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        Listen(StaticType.UI);
    }
}
