using System.Globalization;
using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>A level in the list of all. A tap makes it the next one to play.</summary>
public class ItemLevelDirkon : UIBase, IUIItem
{
    public Button? button;
    public Text? text;

    /// <summary>Lies below the number; a day's picture has none.</summary>
    public SceneObject? chip;

    /// <summary>On when the level was completed.</summary>
    public Toggle? toggle;

    /// <summary>Shown on the level that comes next.</summary>
    public SceneObject? next;

    public List<Image> stars = [];

    /// <summary>The painted maze, a question where a picture hides, or faintly what kind of maze waits.</summary>
    public Image? picture;

    private static readonly Color Faint = Color.White.WithAlpha(0.5f);

    private DataLevel? _dataLevelDirkon;

    public UIItemType ItemType => UIItemType.ItemLevel;

    public void DestroySelf() => Object.Destroy();

    public void Initialize(params object?[] parameters)
    {
        if (_dataLevelDirkon == null)
        {
            _dataLevelDirkon = parameters.Get<DataLevel>();
            button.OnPress(() => World.Find<GameControllerDirkon>()?.Open(_dataLevelDirkon));
            text?.Value = ((_dataLevelDirkon?.Reference?.order ?? 0) + 1).ToString(CultureInfo.InvariantCulture);
        }

        toggle?.IsOn = _dataLevelDirkon is { Completed: true };
        var maze = _dataLevelDirkon as DataLevelDirkon;
        chip?.SetActive(maze is not { IsDaily: true });
        picture.Show(maze?.Picture);
        picture?.Color = maze?.Picture == maze?.Reference?.Icon ? Faint : Color.White;
        foreach (var (number, star) in stars.Index()) star.Show(maze?.Stars > number ? "ui/star_on" : "ui/star_off");
        next?.SetActive(GetDatas<DataLevels>(ReferenceType.Scenes)?.CurrentLevel == _dataLevelDirkon);
    }
}
