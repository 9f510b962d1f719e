using Varnok.Engine;
using Varnok.QUORLAND;

namespace Varnok.UI.TANVEL;

/// <summary>What the pen gets next, and how many coins are there for it.</summary>
public class GardenGoal : VelmoreBase, ISubscriber
{
    public ReferenceGetter? money;
    public ReferenceGetter? enclosure;
    public Text? what;
    public Text? amount;
    public Image? fill;

    private DataResource? _money;
    private DataEnclosureTanvel? _enclosure;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.TranslateAll) Refresh();
    }

    protected override void OnStart()
    {
        _money = money?.GetData<DataResource>();
        _enclosure = enclosure?.GetData<DataEnclosureTanvel>();
        Follow(_money, Refresh);
        Follow(_enclosure, Refresh);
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
        if (_enclosure is not { Reference: { } row } || Payer is not { } payer) return;
        Object.SetActive(!_enclosure.IsFinished);
        if (_enclosure.IsFinished) return;
        var price = row.price.GetAmount(payer);
        var has = Math.Min(_money?.Value ?? 0, price);
        what?.Value = row.stepNames.ElementAtOrDefault((int)_enclosure.Level).Translate();
        amount?.Value = $"{has.ToFormatNumber(6, 0, false)} / {price.ToFormatNumber(6, 0, false)}";
        fill?.FillAmount = (float)(has / price);
    }
}
