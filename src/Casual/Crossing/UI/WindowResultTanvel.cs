using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI.TANVEL;

/// <summary>All are home.</summary>
public class WindowResultTanvel : Window
{
    public Text? levelText;
    public Text? pointsText;

    /// <summary>The coins of this run.</summary>
    public Text? moneyText;

    public Button? buttonNext;
    public ReferenceGetter? pointsData;
    public GardenGoal? goal;

    /// <summary>After the last level, in the goal's place: that all are done, and what comes now.</summary>
    public Text? allDone;

    /// <summary>For them, too.</summary>
    public SceneObject? fireworks;

    private bool _isLeaving;

    public override void Init()
    {
        base.Init();
        buttonNext.OnPress(() => Close());
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _isLeaving = false;
        // Not the row's place: after the last one earlier ones come again.
        var level = GetData<DataLong>(ReferenceType.Longs, "longs.level")?.Value;
        levelText?.Value = $"{"main_level".Translate()} {level}";
        var isLast = level == GetDatas<DataLevels>(ReferenceType.Scenes)?.Items.Count;
        goal?.IsReplaced = isLast;
        allDone?.Object.SetActive(isLast);
        fireworks?.SetActive(isLast);
        pointsText?.Value = (pointsData?.GetData<DataResource>()?.Value ?? 0).ToString(CultureInfo.InvariantCulture);
        moneyText?.Value = "+" + parameters.Get<long>().ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>The menu then offers the next level.</summary>
    public override void Close(float timeout = -1, params object?[] parameters)
    {
        if (_isLeaving) return;
        _isLeaving = true;
        Event(Message.ToHangar);
        Pages.Open(Page.Base, Page.Base, true);
    }
}
