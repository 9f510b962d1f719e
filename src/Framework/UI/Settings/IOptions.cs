namespace Varnok;

/// <summary>The settings of this device, as other services read them.</summary>
public interface IOptions
{
    /// <summary>Tells the present values of a group's options, each in a message of its own.</summary>
    void RequestOptions(OptionsGroupType group);

    /// <summary>The value of an option; 0 if the game has no such option.</summary>
    float GetValue(OptionType type);
}
