using Varnok.Engine;

namespace Varnok;

/// <summary>A badge that shows by how much bonuses raise a setting, while they do.</summary>
public class PanelBuff : UIBase
{
    public Text? value;
    public SettingName settingName = SettingName.Speed;

    private DataBonusSummary? _summary;

    public void UpdateInfo()
    {
        if (_summary is not { } summary) return;
        var bonus = summary.Bonus;
        Object.SetActive(bonus > 1);
        value?.Value = "x" + DeviceText.Real(ExtensionMethods.Round(bonus, 2));
    }

    protected override void OnStart()
    {
        _summary = SummaryInfo?.GetSummary(settingName);
        if (_summary == null) return;
        Follow(_summary, UpdateInfo);
        UpdateInfo();
    }
}
