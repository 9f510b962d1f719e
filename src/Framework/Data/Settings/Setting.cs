namespace Varnok;

/// <summary>One named value of a <see cref="Settings"/> table.</summary>
public class Setting : Reference
{
    public SettingName settingName = SettingName.None;
    public Clamper value = Clamper.Zero;

    public Setting() { }

    public Setting(SettingName settingName, Clamper value)
    {
        this.settingName = settingName;
        this.value = value;
    }

    public Setting(JsonMap? dictionary) => Deserealize(dictionary);

    public override ReferenceType Type => ReferenceType.Settings;

    /// <summary>The value in percent with at most one decimal place.</summary>
    public string ToPercent() => DeviceText.Real(ExtensionMethods.Round(value.current * 100, 1));

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        id = $"settings.{settingName}";
    }
}
