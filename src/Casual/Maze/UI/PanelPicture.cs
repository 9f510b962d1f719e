using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>The mystery picture of the day. When it is painted it is shown, tomorrow's waits, and a tap leads to all that the player has.</summary>
public class PanelPicture : UIBase
{
    public Button? button;
    public Image? icon;
    public Text? title;
    public Text? about;

    /// <summary>Shines as long as there is something to paint.</summary>
    public SceneObject? glow;

    private static DataLevelsDirkon? Levels => GetDatas<DataLevelsDirkon>(ReferenceType.Scenes);

    public override void Init()
    {
        base.Init();
        button.OnPress(() =>
        {
            if (Levels is not { PictureOfToday: { } picture } levels) return;
            if (levels.IsPictureDone) Pages.Open(Page.Levels, Page.Base, picture);
            else World.Find<GameControllerDirkon>()?.Open(picture, Page.GameMode);
        });
    }

    public void Refresh()
    {
        var picture = Levels?.PictureOfToday;
        var isDone = Levels is { IsPictureDone: true };
        Object.SetActive(picture != null);
        glow?.SetActive(!isDone);
        icon.Show(isDone ? picture?.Picture : picture?.Reference?.Icon);
        title?.Value = (isDone ? picture?.Reference?.description : picture?.Reference?.Name).Translate();
        about?.Value = (isDone ? "maze_tomorrow" : "maze_today").Translate();
    }
}
