using System.Globalization;
using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>A level in the list of all. A tap makes it the next one to play.</summary>
public class ItemLevelDirkon : UIBase, IUIItem
{
    /// <summary>Where the pictures of the painted mazes lie; each has its level's id as its name.</summary>
    public const string DonePictures = "maze/done/";

    public Button? button;
    public Text? text;

    /// <summary>On when the level was completed.</summary>
    public Toggle? toggle;

    /// <summary>Shown on the level that comes next.</summary>
    public SceneObject? next;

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
            button.OnPress(Choose);
            text?.Value = ((_dataLevelDirkon?.Reference?.order ?? 0) + 1).ToString(CultureInfo.InvariantCulture);
        }

        var isDone = _dataLevelDirkon is { Completed: true };
        toggle?.IsOn = isDone;
        next?.SetActive(GetDatas<DataLevels>(ReferenceType.Scenes)?.CurrentLevel == _dataLevelDirkon);
        if (_dataLevelDirkon?.Reference is not { } level) return;
        var hidesPicture = level.description.Length > 0;
        picture.Show(isDone ? DonePictures + level.Id : hidesPicture ? "maze/question" : level.Icon);
        picture?.Color = isDone || hidesPicture ? Color.White : Faint;
    }

    private void Choose()
    {
        if (_dataLevelDirkon?.Reference is not { } row || GetDatas<DataLevels>(ReferenceType.Scenes) is not { } levels) return;
        levels.Current = row.order;
        World.Find<GameControllerDirkon>()?.StartGame();
        Pages.Open(Page.Base);
    }
}
