/*
 * Creates models from templates and passes them on by message. A message that passes Check goes
 * from Reaction through SetModel, which builds a path for the weapon entity, and the result is
 * sent as ModelInstantiated. A switcher set to VennicChase also makes its whole folder in OnStart.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Makes models below a root, when a message asks for one or at once, and tells its subscribers of each.</summary>
public class ModelSwitcher : SenderComponent
{
    public string modelsPath = "Models/Units/";

    /// <summary>What asks for a model.</summary>
    public Message message = Message.None;

    public Transform? root;

    private readonly List<ISender> _senders = [];
    private Model[] _models = [];

    public string Path => modelsPath;

    public Message Message => message;

    public Transform? Root => root;

    /// <summary>Listens to one more sender.</summary>
    public void SetSender(ISender sender)
    {
        // The list holds a sender once, so that OnEnable can subscribe to it again.
        if (!_senders.Contains(sender)) _senders.Add(sender);
        sender.AddSubscriber(this);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        // The page test holds for both messages: SetPage with another page changes nothing here.
        if (message is Message.SetPage or Message.SignIn && parameters.Get<Page>() == Page.Base) Object.SetActive(true);
        // SetModel gives null without a weapon entity or a template, and the message still goes
        // out, so subscribers must expect null.
        if (Check(message, parameters)) Event(Message.ModelInstantiated, SetModel(parameters));
    }

    public virtual bool Check(Message message, object?[] parameters) => message == this.message;

    /// <summary>Shows the weapon among the parameters.</summary>
    public virtual Model? SetModel(object?[] parameters)
    {
        root ??= Transform;
        return parameters.Get<IWeaponEntity>() is { } entity ? InstantiateModel(entity) : null;
    }

    public virtual Model? InstantiateModel(IWeaponEntity entity)
    {
        // With modelsPath "Models/Units/", slot Primary and prefab "x" this gives
        // "Models/Units/Primary/x"; trimming prevents a double slash.
        var path = $"{modelsPath.TrimEnd('/')}/{entity.Slot}/{(entity as IPrefabEntity)?.PrefabBase}";
        if (World.Templates.Find(path) is { } template) return InstantiateModel(template);
        Log.Error($"Model '{path}' is not found!", this);
        return null;
    }

    public virtual Model? InstantiateModel(Template template) => template.Create<Model>(root?.Object);

    /// <summary>Makes all models of the folder, once.</summary>
    public virtual void InstantiateModels()
    {
        // Only a filled array counts as done, so a folder that gave no models is read again on the
        // next call.
        if (_models.Length > 0) return;
        var templates = World.Resources.LoadAll<Template>(modelsPath.TrimEnd('/'));
        Log.Info($"{Object.Name} models is null, load from {templates.Count}", this);
        _models = [.. templates.Select(InstantiateModel).OfType<Model>()];
    }

    protected override void OnStart()
    {
        if (message == Message.VennicChase)
        {
            InstantiateModels();
            // Without a UI the comparison is false, and the object stays hidden until Reaction
            // hears of the base page.
            Object.SetActive(UI?.CurrentPage == Page.Base);
        }

        if (Object.GetComponentInChildren<IIKController>() is { } hands) AddSubscriber(hands);
        if (ExtensionsBase.Instance<ISender>(StaticType.UI) is { } hub) SetSender(hub);
    }

    protected override void OnEnable()
    {
        foreach (var sender in _senders) sender.AddSubscriber(this);
    }
}
