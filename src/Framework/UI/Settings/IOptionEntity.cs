namespace Varnok;

/// <summary>A setting of this device with its range, or with the list from which it is chosen.</summary>
public interface IOptionEntity
{
    void NewOption(int id, OptionType type, OptionsGroupType group, object[]? values, Clamper? value);

    /// <summary>Finds out what can be chosen on this device.</summary>
    void FillValues();

    void Load();

    void Save();

    bool IsChanged { get; set; }

    OptionsGroupType GroupType { get; }

    /// <summary>Key of the caption.</summary>
    string Title { get; set; }

    /// <summary>What was chosen from the list, or the number.</summary>
    object GetValue();

    OptionType Type { get; set; }

    /// <summary>The list to choose from; null for a number.</summary>
    object[]? Values { get; set; }

    /// <summary>The number, or the place in the list.</summary>
    Clamper Value { get; set; }
}
