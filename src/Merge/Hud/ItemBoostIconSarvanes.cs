/*
 * Initialize takes the icon's name, text, number and type from its parameters and writes the
 * translated text at once; OnStart subscribes to the UI's messages.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A boost in a list of boosts. No game uses it.</summary>
public class ItemBoostIconSarvanes : UIBase, IUIItem, ISubscriber
{
    public BoostIconType type;
    public Image? icon;
    public Text? boostInfoText;
    public Button? button;
    public string iconString = "";
    public int id = -1;

    public UIItemType ItemType => UIItemType.ItemBoostIcon;

    /// <summary>
    /// A fixed label; whatever is assigned is dropped.
    /// </summary>
    public override string Description
    {
        get => "[ItemBoostIcon]";
        set { }
    }

    public void Initialize(params object?[] parameters)
    {
        iconString = parameters.Str() ?? "";
        boostInfoText?.Value = parameters.Get<string>(1).Translate();
        id = parameters.Int();
        type = parameters.Get<BoostIconType>();
    }

    /// <summary>
    /// Removes the whole object, not just this component.
    /// </summary>
    public void DestroySelf() => Object.Destroy();

    /// <summary>
    /// Needed for ISubscriber; every message is ignored.
    /// </summary>
    public void Reaction(Message message, object?[] parameters) { }

    protected override void OnStart() => Listen(StaticType.UI);
}
