namespace Varnok;

/// <summary>Holds the live values of a unit or a weapon.</summary>
public class SettingsContainer : VelmoreBase, ISettingsContainer
{
    public Settings settings = new();

    public virtual Clamper GetSetting(SettingName name) => settings[name];

    public virtual Settings GetSettings() => settings;

    /// <summary>Takes over a copy; nothing changes without a table.</summary>
    public virtual void SetSettings(Settings? settings)
    {
        if (settings != null) this.settings = settings.Clone();
    }

    public void SetSetting(SettingName name, Clamper value) => settings.Set(name, value);
}
