using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The rim of the screen turns red as the player loses hit points.</summary>
public class PanelDamage : Panel
{
    public Image? damageImage;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.ParameterChanged || parameters.Get<SettingName?>() != SettingName.HP || damageImage == null) return;
        var (current, max) = (parameters.Get<float>(), parameters.Get<float>(1));
        damageImage.Color = damageImage.Color.WithAlpha(max > 0 ? Math.Clamp(1 - (current / max), 0, 1) : 0);
    }
}
