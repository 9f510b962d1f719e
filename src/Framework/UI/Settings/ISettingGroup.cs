namespace Varnok;

/// <summary>A tab of the settings screen.</summary>
public interface ISettingGroup
{
    void Show(bool show);

    OptionsGroupType Type { get; set; }
}
