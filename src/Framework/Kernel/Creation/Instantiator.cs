using Varnok.Engine;

namespace Varnok;

/// <summary>Makes a copy of every template in a folder: the services of a game, or the windows of a part of its interface.</summary>
public class Instantiator : VelmoreBase, ISender
{
    [ContentKey("folder of templates")]
    public string path = "UI/Battle";

    /// <summary>Put the copies below this object; otherwise at the scene's root.</summary>
    public bool setParent = true;

    /// <summary>Leave out a template when an object with its name exists, hidden or not.</summary>
    public bool check;

    public Method method = Method.OnStart;

    /// <summary>The copies, one place for each template; empty where one was left out.</summary>
    public SceneObject?[] Instantiated { get; private set; } = [];

    public List<ISubscriber> Subscribers { get; } = [];

    /// <summary>Adds an instantiator that makes the folder's templates in the next frame.</summary>
    public static Instantiator Create(SceneObject item, string path) => item.AddComponent<Instantiator>(made => made.path = path);

    public virtual void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public virtual void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    public virtual void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    protected override void OnCreate()
    {
        if (method == Method.OnCreate) Instantiate();
    }

    protected override void OnStart()
    {
        if (method == Method.OnStart) Instantiate();
    }

    /// <summary>Destroys the copies and this component.</summary>
    public virtual void DestroyAll()
    {
        foreach (var item in Instantiated) item?.Destroy();
        Instantiated = [];
        DestroyComponent();
    }

    /// <summary>Makes the copies and gives each one's component of a kind, or null where it has none.</summary>
    public virtual T?[] InstantiateAll<T>() where T : class
    {
        Instantiate();
        return Array.ConvertAll(Instantiated, static item =>
        {
            var component = item?.GetComponent<T>();
            if (item != null && component == null) Log.Info($"Instantiated object '{item.Name}' has not component '{typeof(T).Name}'", item);
            return component;
        });
    }

    public virtual void Instantiate()
    {
        var templates = World.Resources.LoadAll<Template>(path);
        Instantiated = new SceneObject?[templates.Count];
        for (var i = 0; i < templates.Count; i++) Instantiated[i] = Make(templates[i]);
    }

    /// <summary>One faulty template is reported and does not keep the others away.</summary>
    private SceneObject? Make(Template template)
    {
        try
        {
            return check && World.FindByName(template.Name, includeInactive: true) != null ? null : template.Create(setParent ? Object : null);
        }
        catch (ContentException fault)
        {
            Log.Error(fault.Message, this);
            return null;
        }
    }
}
