using System.Numerics;
using Varnok.Engine;
using Varnok.QUORLAND;

namespace Varnok.UI.TANVEL;

/// <summary>What the pen gets next, and how many coins are there for it.</summary>
public class GardenGoal : VelmoreBase, ISubscriber
{
    private const float PaperToSpare = 92;

    public ReferenceGetter? money;
    public ReferenceGetter? enclosure;

    public Image? picture;
    public Text? what;
    public Text? amount;
    public Image? fill;

    /// <summary>The paper of the card that ends with the goal: it is shorter when nothing is left to build.</summary>
    public RectTransform? paper;

    private DataResource? _money;
    private DataEnclosureTanvel? _enclosure;

    /// <summary>Something else is said in the goal's place.</summary>
    public bool IsReplaced
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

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
        if (_enclosure is not { Reference: { } row } pen || Payer is not { } payer) return;
        Object.SetActive(!pen.IsFinished && !IsReplaced);
        paper?.SizeDelta = new Vector2(0, pen.IsFinished && !IsReplaced ? -PaperToSpare : 0);
        if (pen.IsFinished) return;
        var price = row.price.GetAmount(payer);
        var has = Math.Min(_money?.Value ?? 0, price);
        picture.Show(row.stepPictures.ElementAtOrDefault((int)pen.Level));
        what?.Value = row.stepNames.ElementAtOrDefault((int)pen.Level).Translate();
        amount?.Value = $"{has.ToFormatNumber(6, 0, false)} / {price.ToFormatNumber(6, 0, false)}";
        fill?.FillAmount = (float)(has / price);
    }
}
