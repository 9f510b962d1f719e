using Varnok.Engine;

namespace Varnok.FOLLOWER;

/// <summary>The first screen: one large button begins a run. It also brings the daily gift, on every third visit of a day.</summary>
public class WindowMainMenuGorvane : Window
{
    public const int VisitsBeforeDaily = 3;

    public Button? gameStart;
    public Button? buildButton;

    /// <summary>Offers heroes to try, as long as there are some whom the player does not have.</summary>
    public Button? rentButton;

    /// <summary>What goes away with the display during the wheel's spin.</summary>
    public SceneObject? hidingPanel;

    /// <summary>Show that the next storey, or a spin of the wheel, can be paid.</summary>
    public SceneObject? towerMark;
    public SceneObject? wheelMark;

    public VENNIC.PanelFriends? friends;

    /// <summary>What the gold will buy next, and how much is missing.</summary>
    public VENNIC.PanelGoals? goals;

    public RateUsHelperVennic? rateUsHelper;
    public string dataTowerId = "towers.main";
    public string goldResourceID = "resources.gold";
    public string rouletteId = "roulettes.main";
    public string deathDailyCountId = "longs.wexmoor.daily_counter";
    public string dailyDatesBeforeId = "longs.daily.days";

    private DataLong? _deathCount;
    private DataLong? _dailyDaysBefore;

    public DataLong? DeathCount => _deathCount ??= GetData<DataLong>(ReferenceType.Longs, deathDailyCountId);

    public DataLong? DailyDaysBefore => _dailyDaysBefore ??= GetData<DataLong>(ReferenceType.Longs, dailyDatesBeforeId);

    private bool IsGiftTaken => World.Device.LocalNow.DayOfYear == DailyDaysBefore?.Value;

    public override void Init()
    {
        base.Init();
        buildButton.OnPress(OnBuildClick);
        gameStart?.Click += OnStartGameClick;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.HidePanels:
                var hide = parameters.Get<bool>();
                gameStart?.Object.SetActive(!hide);
                hidingPanel?.SetActive(!hide);
                break;
            case Message.UpdateDaily:
                CheckDaily();
                break;
        }
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateData();
    }

    public void OnStartGameClick() => ExtensionsBase.Reaction(StaticType.UI, Message.ToBattle);

    public void OnBuildClick() => Pages.Open(Page.Tower, Page.Base);

    public void UpdateData()
    {
        Follow(GetData<DataResource>(ReferenceType.Resources, goldResourceID), UpdateData);
        Follow(GetData<DataTowerVennic>(ReferenceType.Towers, dataTowerId), UpdateData);
        buildButton?.Object.SetActive(true);
        var isSomebodyLeft = GetDatas<DataUnitsVennic>(ReferenceType.Units)?.DrawUnowned(1).Count > 0;
        rentButton?.Object.SetActive(isSomebodyLeft);
        friends?.Refresh();
        goals?.Refresh();
        if (Payer is not { } payer) return;
        towerMark?.SetActive(GetData<DataTowerVennic>(ReferenceType.Towers, dataTowerId) is { Max: false, CurrentGrade: { } grade } && grade.price.Check(payer));
        wheelMark?.SetActive(isSomebodyLeft && GetData<DataLootBox>(ReferenceType.LootBox, rouletteId)?.Reference?.price.Check(payer) == true);
        rateUsHelper?.Init(payer);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (!ExtensionsBase.Exists(StaticType.UI)) return;
        UpdateData();
        ExtensionsBase.Reaction(StaticType.UI, Message.UpdateDaily);
    }

    /// <summary>Through the queue: the menu asks while it starts, when the gift's window does not listen yet.</summary>
    private void CheckDaily()
    {
        if (IsGiftTaken || DeathCount is not { } visits) return;
        if (visits.Value >= VisitsBeforeDaily)
        {
            Pages.Queue(now: true, Page.DailyBonus, Page.Base);
            visits.Reset();
        }

        visits.Increment(1);
    }
}
