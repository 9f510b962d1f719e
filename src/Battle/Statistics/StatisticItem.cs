namespace Varnok;

/// <summary>One line of a battle's result.</summary>
public class StatisticItem(StatisticParameter parameter, float value)
{
    private float _value = value;

    public StatisticParameter Parameter => parameter;

    public string Name => parameter.ToString();

    /// <summary>As it is shown: shares in percent.</summary>
    public float Value
    {
        get => parameter == StatisticParameter.Accuracy ? _value * 100 : _value;
        set => _value = value;
    }

    public string Postfix => parameter switch
    {
        StatisticParameter.Accuracy => "%",
        StatisticParameter.Credits => "$",
        _ => "",
    };
}
