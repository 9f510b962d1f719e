using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI.DIRKON;

/// <summary>The ball that the player's stars will bring next, and how many are still missing. It goes when he has all.</summary>
public class PanelNextBall : UIBase
{
    public Image? icon;
    public Text? count;
    public Image? fill;

    public void Refresh()
    {
        var next = GetDatas<DataUnitsDirkon>(ReferenceType.Units)?.Next;
        Object.SetActive(next != null);
        if (next?.Reference is not { } ball) return;
        var stars = GetDatas<DataLevelsDirkon>(ReferenceType.Scenes)?.Stars ?? 0;
        icon.Show(ball.Icon);
        count?.Value = $"{Math.Min(stars, ball.stars)} / {ball.stars}";
        fill?.FillAmount = Math.Clamp((float)stars / ball.stars, 0, 1);
    }
}
