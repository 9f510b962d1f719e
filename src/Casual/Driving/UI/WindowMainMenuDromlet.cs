using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>The level that comes, what it pays, and the press that starts it.</summary>
public class WindowMainMenuDromlet : Window
{
    public Text? reward;
    public Text? stage;
    public LevelDisabler[] disablers = [];

    private DataLevels? _dataLevels;

    public void OnDown() => ExtensionsBase.Event(StaticType.UI, Message.ToBattle);

    public void OnUpdateLevels()
    {
        if (_dataLevels is not { } levels) return;
        stage?.Value = "label_stage".Translate().Format(levels.Current + 1);
        if (Payer is { } payer) reward?.Value = (levels.CurrentLevel?.Reference?.reward?.GetAmount(payer) ?? 0).ToString(CultureInfo.InvariantCulture);
        DisablersCheck();
    }

    public void DisablersCheck()
    {
        foreach (var disabler in disablers) disabler.Disable(_dataLevels?.Current ?? 0);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _dataLevels = GetDatas<DataLevels>(ReferenceType.Scenes);
        Follow(_dataLevels, OnUpdateLevels);
        OnUpdateLevels();
    }
}
