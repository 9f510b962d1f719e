using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A map, and whether battles may take place on it. One that is still closed says how much experience it needs.</summary>
public class ItemMap : UIBase, IUIItem
{
    public Image? image;
    public Toggle? toggle;
    public Text? title;

    /// <summary>Shown until the player has the experience for it.</summary>
    public SceneObject? locked;

    private IMapEntity? _mapEntity;

    public UIItemType ItemType => UIItemType.ItemMap;

    public void Initialize(params object?[] parameters)
    {
        _mapEntity = parameters.Get<IMapEntity>();
        if (_mapEntity == null) return;
        if (_mapEntity.IconSprite is { } icon) image?.Sprite = icon;
        var missing = Math.Max(0, ((_mapEntity as ReferenceScene)?.experience ?? 0) - Unit.Experience);
        var about = missing > 0 ? "news_next".Translate().Format(WindowAccountInfo.GetMoneyFormat(DeviceText.Whole((float)missing), " ")) : _mapEntity.Location.Translate();
        Tell(about);
        locked?.SetActive(missing > 0);
        if (toggle == null) return;
        toggle.Changed -= OnValueChanged;
        toggle.IsOn = _mapEntity.IsAvailable;
        toggle.Interactable = missing <= 0;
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

    private void Refuse()
    {
        toggle?.IsOn = true;
        Tell("maps_last".Translate());
    }

    private void Tell(string about) => title?.Value = $"{((IEntity)_mapEntity!).Name.Translate()}\n{about}";

    public void DestroySelf() => Object.Destroy();
}
