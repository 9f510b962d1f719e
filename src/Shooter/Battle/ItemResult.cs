using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One line of what the player did and earned.</summary>
public class ItemResult : UIBase
{
    public StatisticParameter parameter = StatisticParameter.None;
    public Text? value;

    public StatisticParameter Parameter => parameter;

    public void Set(float amount) => value?.Value = WindowAccountInfo.GetMoneyFormat(DeviceText.Whole(amount), " ");
}
