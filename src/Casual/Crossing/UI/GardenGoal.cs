using Varnok.Engine;
using Varnok.QUORLAND;

namespace Varnok.UI.TANVEL;

/// <summary>What the pen gets next, and how many coins are there for it: of several the cheapest.</summary>
public class GardenGoal : VelmoreBase, ISubscriber
{
    public ReferenceGetter? money;
    public ReferenceGetter? enclosure;

    /// <summary>Another part of the garden, if the card speaks of both.</summary>
    public ReferenceGetter? other;

    public Text? what;
    public Text? amount;
    public Image? fill;

    private DataResource? _money;
    private DataEnclosureTanvel[] _enclosures = [];

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.TranslateAll) Refresh();
    }

    protected override void OnStart()
    {
        _money = money?.GetData<DataResource>();
        _enclosures = [.. new[] { enclosure, other }.Select(static part => part?.GetData<DataEnclosureTanvel>()).OfType<DataEnclosureTanvel>()];
        Follow(_money, Refresh);
        foreach (var part in _enclosures) Follow(part, Refresh);
        Listen(StaticType.Localization);
        Refresh();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Refresh();
    }

    private void Refresh()
    {
        if (_enclosures.Length == 0 || Payer is not { } payer) return;
        var next = _enclosures.Where(static part => !part.IsFinished).MinBy(part => part.Reference!.price.GetAmount(payer));
        Object.SetActive(next != null);
        if (next is not { Reference: { } row }) return;
        var price = row.price.GetAmount(payer);
        var has = Math.Min(_money?.Value ?? 0, price);
        what?.Value = row.stepNames.ElementAtOrDefault((int)next.Level).Translate();
        amount?.Value = $"{has.ToFormatNumber(6, 0, false)} / {price.ToFormatNumber(6, 0, false)}";
        fill?.FillAmount = (float)(has / price);
    }
}
