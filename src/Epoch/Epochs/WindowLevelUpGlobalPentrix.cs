using Varnok.Engine;

namespace Varnok;

/// <summary>Announces a new epoch. Whoever leaves the window, by whatever way, is paid for it once.</summary>
public class WindowLevelUpGlobalPentrix : Window
{
    public Text? epochName;
    public Image? epochIcon;
    public Image? epochUnitImg;
    public Text? rewardGemsAmount;
    public RectTransform? iconGradesPlacer;
    public Button? additionalCloseButton;

    private readonly List<ItemEpochGrade> _gradeIcons = [];
    private DataEpochPentrix? _epoch;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _epoch = parameters.Get<DataEpochPentrix>();
        UpdateData();
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        if (Payer is { } payer) _epoch?.Get(payer);
        _epoch = null;
    }

    public void UpdateData()
    {
        if (_epoch?.Reference is not { } row) return;
        if (row.rewards.items is [var first, ..] && Payer is { } payer) rewardGemsAmount?.Value = "+" + DeviceText.Real(first.GetAmount(payer));
        epochName?.Value = row.Name.Translate();
        epochIcon.Show(row.GetIcon("preview"));
        epochUnitImg.Show(_epoch.DataUnits.FirstOrDefault()?.Reference?.Icon);
        UpdateGrades(_epoch);
        Analytics?.SendEvent("unlock_epoch", new() { ["epoch_id"] = OrNull(_epoch.ReferenceId), ["branch_id"] = OrNull(_epoch.Branch) });
    }

    public override void Init()
    {
        base.Init();
        additionalCloseButton.OnPress(() => Close());
    }

    private void UpdateGrades(DataEpochPentrix shown)
    {
        if (iconGradesPlacer == null || GetDatas<DataEpochsPentrix>(ReferenceType.Epochs)?.All.ToArray() is not { } epochs) return;
        for (var i = 0; i < epochs.Length; i++)
        {
            var (glows, isLast) = (epochs[i] == shown, i == epochs.Length - 1);
            if (i < _gradeIcons.Count) _gradeIcons[i].UpdateItem(epochs[i], glows, isLast);
            else if (UIItemType.ItemEpochGrade.Create<ItemEpochGrade>(iconGradesPlacer, epochs[i], glows, isLast) is { } grade) _gradeIcons.Add(grade);
        }
    }

    private static string OrNull(string text) => text.Length > 0 ? text : "NULL";
}
