namespace Varnok;

/// <summary>Something in the scene with live values.</summary>
public interface ISettingsContainer
{
    Clamper GetSetting(SettingName name);

    Settings GetSettings();

    void SetSettings(Settings? settings);
}
