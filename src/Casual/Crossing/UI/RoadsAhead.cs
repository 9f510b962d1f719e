/*
 * Shows the coming levels as a name, a row of icons and a row of numbers, all counted from the
 * current level. Refresh redraws them at the start, when the level data changes and when the
 * language does.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI.TANVEL;

/// <summary>What kind of roads the next run leads over, and the runs after it.</summary>
public class RoadsAhead : VelmoreBase, ISubscriber
{
    /// <summary>Of the next run.</summary>
    public Text? what;

    public Image[] pictures = [];
    public Text[] numbers = [];

    private DataLevels? _levels;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.TranslateAll) Refresh();
    }

    protected override void OnStart()
    {
        _levels = GetDatas<DataLevels>(ReferenceType.Scenes);
        Follow(_levels, Refresh);
        Listen(StaticType.Localization);
        Refresh();
    }

    private void Refresh()
    {
        if (_levels is not { } levels) return;
        what?.Value = (levels.CurrentLevel?.Reference?.Name).Translate();
        for (var i = 0; i < pictures.Length; i++) pictures[i].Show(levels.GetLevel(levels.Current + i)?.Reference?.Icon);
        // Current counts from 0 and players from 1: at Current 4, three numbers read 5, 6, 7
        // beside the icons of levels 4, 5, 6.
        for (var i = 0; i < numbers.Length; i++) numbers[i].Value = (levels.Current + i + 1).ToString(CultureInfo.InvariantCulture);
    }
}
