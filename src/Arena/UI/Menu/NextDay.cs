/*
 * Shows the game manager's current Day on a card, redrawn on enable, on start and when the match
 * count changes; without a day the card is hidden and its old texts stay in place.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Says what is special about the next match.</summary>
public class NextDay : UIBase
{
    public SceneObject? card;
    public Image? icon;
    public Text? nameText;
    public Text? hintText;

    protected override void OnEnable() => Show();

    protected override void OnStart()
    {
        Follow(GetData<DataLong>(ReferenceType.Longs, "longs.matches"), Show);
        Show();
    }

    public void Show()
    {
        var day = (GameManager as GameManagerHaslow)?.Day;
        card?.SetActive(day != null);
        if (day == null) return;
        icon?.Sprite = day.icon;
        nameText?.Value = day.name.Translate();
        hintText?.Value = day.hint.Translate();
    }
}
