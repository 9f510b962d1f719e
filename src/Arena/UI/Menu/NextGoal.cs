using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The look or effect that the player is nearest to, and how far it is. A reward that he sees but has not taken counts.</summary>
public class NextGoal : UIBase
{
    /// <summary>Who has so many times its price and did not buy it doesn't want it.</summary>
    private const float Trifle = 2;

    public SceneObject? card;
    public Image? icon;
    public Text? nameText;
    public Text? progressText;
    public Slider? progress;

    /// <summary>What is counted: gold, or what a quest asks for.</summary>
    public Image? kind;

    /// <summary>Shown while the thing can be paid at once.</summary>
    public SceneObject? ready;

    private DataResource? _gold;
    private DataLong? _owed;
    private DataObjectHaslow? _goal;

    private double Gold => (_gold?.Value ?? 0) + (_owed?.Value ?? 0);

    /// <summary>To the shop where it is, and there to the thing itself.</summary>
    public void Open() => Pages.Open(_goal?.Reference?.objectGroup switch
    {
        ObjectGroup.Recruit => Page.Equipment,
        ObjectGroup.Permanent => Page.CloakRoom,
        ObjectGroup.Kill => Page.Inventory,
        _ => Page.Shop,
    }, _goal);

    public void Show()
    {
        if (Payer is not { } payer) return;
        var things = (GetDatas<DataObjectsHaslow>(ReferenceType.Units)?.All ?? []).Concat(GetDatas<DataObjectsHaslow>(ReferenceType.Effects)?.All ?? []);
        // Of what he can pay the dearest, but nothing that has become small change.
        _goal = things.Where(thing => thing is { Draw: true, Reference: not null } && !thing.Available(payer))
            .MaxBy(thing => Share(thing.Reference!, payer) is var share && share > Trifle ? -2 : share >= 1 ? 2 - (share / Trifle) : share);
        card?.SetActive(_goal != null);
        if (_goal?.Reference is not { } row) return;
        icon.Show(row.Icon);
        nameText?.Value = row.Name.Translate();
        progress?.Value = Math.Clamp(Share(row, payer), 0, 1);
        progressText?.Value = row.CanBuy ? string.Create(CultureInfo.InvariantCulture, $"{Gold}/{row.priceResource.GetAmount(payer)}") : row.requirement.Text(payer);
        kind.Show(row.CanBuy ? _gold?.Reference?.Icon : row.requirement.DataQuest?.Reference?.Icon);
        ready?.SetActive(row.CanBuy && Share(row, payer) >= 1);
    }

    protected override void OnEnable() => Show();

    protected override void OnStart()
    {
        _gold = GetData<DataResource>(ReferenceType.Resources, "resources.gold");
        _owed = GetData<DataLong>(ReferenceType.Longs, "longs.owed.gold");
        Follow(_gold, Show);
        Follow(_owed, Show);
        Show();
    }

    private float Share(ReferenceObjectHaslow row, IPayer payer) =>
        (float)(row.CanBuy ? Gold / row.priceResource.GetAmount(payer) : row.requirement.IsNull ? -1 : row.requirement.Percent(payer));
}
