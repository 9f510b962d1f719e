using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The last island of a stage. It puts the stage's boss and ally in the places kept for them; once its collider is on, the
/// hero's landing ends the stage.
/// </summary>
public class BossIsland : SenderComponent
{
    public BossStarter? starter;

    /// <summary>A service that hears what this island sends.</summary>
    public StaticType listenerType = StaticType.StaticPattern;

    /// <summary>Told to everybody, with the ally's place, when the hero lands.</summary>
    public Message messageOnBossDie = Message.None;

    public bool disableOnEnter;
    public List<SceneObject> objectsToEnable = [];
    public List<SceneObject> objectsToDisable = [];

    private DataStagesVennic? _stages;

    public DataStagesVennic? Stages => _stages ??= GetDatas<DataStagesVennic>(ReferenceType.Stages);

    internal static bool IsPlayer(Collider other) => (other.Body?.Object ?? other.Object).Tag == BossStarter.PlayerTag;

    public override void Event(Message message, params object?[] parameters)
    {
        Log.Info($"{Object.Name} Event: {message}", this);
        base.Event(message, parameters);
    }

    public void OnEnter(Collider other)
    {
        if (!IsPlayer(other)) return;
        ExtensionsBase.Reaction(StaticType.UI, messageOnBossDie, starter?.salvableUnit?.Transform.Position ?? Vector3.Zero);
        if (disableOnEnter) Object.SetActive(false);
        foreach (var item in objectsToDisable) item.SetActive(false);
        foreach (var item in objectsToEnable) item.SetActive(true);
        Stages?.StageComplete();
    }

    protected override void OnStart()
    {
        if (ExtensionsBase.Instance<ISubscriber>(listenerType) is { } listener) AddSubscriber(listener);
        if (starter == null || Stages?.Current?.Reference is not { } row) return;
        starter.boss = Replace(row.BossPrephPath, starter.boss);
        starter.boss?.SetActive(false);
        starter.salvableUnit = Replace(row.AllyPrephPath, starter.salvableUnit);
    }

    protected override void OnTriggerEnter(Collider other) => OnEnter(other);

    protected override void OnCollisionEnter(Contact contact) => OnEnter(contact.Other);

    /// <summary>A copy of the template where the placeholder stands.</summary>
    private SceneObject? Replace(string path, SceneObject? placeholder)
    {
        if (placeholder == null || ResourcesLoader?.Load<Template>(path) is not { } template) return placeholder;
        var copy = template.Create(Object.Parent);
        copy.Transform.Position = placeholder.Transform.Position;
        return copy;
    }
}
