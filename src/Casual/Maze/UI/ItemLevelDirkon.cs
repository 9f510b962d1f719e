using System.Globalization;
using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>A level in the list of all. A tap makes it the next one to play.</summary>
public class ItemLevelDirkon : UIBase, IUIItem
{
    public Button? button;
    public Text? text;

    /// <summary>On when the level was completed.</summary>
    public Toggle? toggle;

    /// <summary>Shown on the level that comes next.</summary>
    public SceneObject? next;

    public List<Image> stars = [];

    /// <summary>Shows what is new on a level that begins something new.</summary>
    public Image? kind;

    private DataLevel? _dataLevelDirkon;

    public UIItemType ItemType => UIItemType.ItemLevel;

    public void DestroySelf() => Object.Destroy();

    public void Initialize(params object?[] parameters)
    {
        if (_dataLevelDirkon == null)
        {
            _dataLevelDirkon = parameters.Get<DataLevel>();
            button.OnPress(() => World.Find<GameControllerDirkon>()?.Open(_dataLevelDirkon));
            ShowKind(_dataLevelDirkon?.Reference);
            text?.Value = ((_dataLevelDirkon?.Reference?.order ?? 0) + 1).ToString(CultureInfo.InvariantCulture);
        }

        toggle?.IsOn = _dataLevelDirkon is { Completed: true };
        foreach (var (number, star) in stars.Index()) star.Show((_dataLevelDirkon as DataLevelDirkon)?.Stars > number ? "ui/star_on" : "ui/star_off");
        next?.SetActive(GetDatas<DataLevels>(ReferenceType.Scenes)?.CurrentLevel == _dataLevelDirkon);
    }

    private void ShowKind(ReferenceLevel? row)
    {
        var before = GetDatas<DataLevels>(ReferenceType.Scenes)?.GetLevel((row?.order ?? 0) - 1)?.Reference;
        kind?.Object.SetActive(row != null && before?.Name != row.Name);
        kind.Show(row?.Icon);
    }
}
