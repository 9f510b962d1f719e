using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>How many grenades and turrets the player has left. Over what he uses a countdown appears.</summary>
public class InteractiveItemController : SenderComponent
{
    private static readonly Color Empty = new(0.9f, 0.25f, 0.2f);

    public Image? grenadeImage;
    public Text? grenadeCount;
    public Image? turretImage;
    public Text? turretCount;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.GrenadesUse) Use(grenadeImage, grenadeCount, parameters);
        else if (message == Message.TurretUse) Use(turretImage, turretCount, parameters);
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
    }

    /// <summary>The message tells how many there were before the use, and how many seconds it takes.</summary>
    private void Use(Image? image, Text? text, object?[] parameters)
    {
        var count = parameters.Int();
        if (count > 0)
        {
            image?.Object.SetActive(true);
            if (parameters.Get<Transform>() is { } used) UIItemType.InteractiveTimer.Create(Transform, used, parameters.Get<int>(1), parameters.Str());
        }

        var left = Math.Max(0, count - 1);
        text?.Value = left.ToString(CultureInfo.InvariantCulture);
        image?.Color = left > 0 ? Color.White : Empty;
    }
}
