using Varnok.Engine;

namespace Varnok;

/// <summary>A place that shows one model at a time: a hand, or a stand in a shop.</summary>
public class ModelPoint : Component
{
    public ModelPointType pointType;

    private IModel? _currentModel;
    private IPrefabEntity? _entity;

    public ModelPointType Type => pointType;

    public virtual string Path => _entity?.PrefabBase ?? "";

    /// <summary>Without a model for the entity, the one before stays.</summary>
    public virtual IModel? InstantiateModel(IPrefabEntity entity)
    {
        var path = $"Models/Weapons/{entity.Subfolder}/{entity.PrefabBase}";
        if (World.Templates.Find(path) is not { } template)
        {
            Log.Error($"{Object.Name} path: {path} - not found!", this);
            return null;
        }

        _entity = entity;
        _currentModel?.DestroySelf();
        _currentModel = template.Create<Model>();
        _currentModel.SetParent(Transform, pointType);
        Log.Info($"{Object.Name} path: {entity.PrefabBase} - instantiated!".FormatString("color:cyan"), this);
        return _currentModel;
    }
}
