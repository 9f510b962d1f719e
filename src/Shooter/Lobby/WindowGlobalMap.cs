using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The places of all battles, where each is switched on and off. A battle begins from here as it does in the lobby.</summary>
public class WindowGlobalMap : Window
{
    /// <summary>Carries what asks for the battle, a <see cref="ButtonToBattle"/>.</summary>
    public Button? startBattleButton;

    public override void Show(bool show, params object?[] parameters)
    {
        base.Show(show, parameters);
        if (!show) return;
        var maps = ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager)?.GetMapsByType(MapType.Battle) ?? [];
        foreach (var item in Object.GetComponentsInChildren<ItemMap>()) item.Initialize(maps.Find(map => map.Path == item.path));
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.ToMatchMaker) startBattleButton?.GetComponent<ButtonToBattle>()?.ToBattle();
    }
}
