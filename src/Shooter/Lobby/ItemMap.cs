using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A map, and whether battles may take place on it.</summary>
public class ItemMap : UIBase, IUIItem
{
    public Image? image;
    public Toggle? toggle;
    public Text? title;

    private IMapEntity? _mapEntity;

    public UIItemType ItemType => UIItemType.ItemMap;

    public void Initialize(params object?[] parameters)
    {
        _mapEntity = parameters.Get<IMapEntity>();
        if (_mapEntity == null) return;
        if (_mapEntity.IconSprite is { } icon) image?.Sprite = icon;
        title?.Value = $"{Line("label_CodeName", ((IEntity)_mapEntity).Name)}\n{Line("label_Location", _mapEntity.Location)}\n{Line("label_Rank", RankSystem?.Current?.Name)}";
        if (toggle == null) return;
        toggle.Changed -= OnValueChanged;
        toggle.IsOn = _mapEntity.IsAvailable;
        toggle.Changed += OnValueChanged;
    }

    /// <summary>One map stays on, or there would be nowhere to go.</summary>
    public void OnValueChanged(bool value)
    {
        if (_mapEntity == null) return;
        var maps = ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager)?.GetMapsByType(MapType.Battle) ?? [];
        if (!value && !maps.Exists(map => map != _mapEntity && map.IsAvailable)) Refuse();
        else _mapEntity.IsAvailable = value;
    }

    private static string Line(string key, string? value) => "label_value".Translate().Format(key.Translate().ToUpperInvariant(), value.Translate());

    private void Refuse()
    {
        toggle?.IsOn = true;
        title?.Value = $"{((IEntity)_mapEntity!).Name.Translate()}\n{"maps_last".Translate()}";
    }

    public void DestroySelf() => Object.Destroy();
}
