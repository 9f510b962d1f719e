using System.Numerics;
using Varnok.Engine;
using Varnok.QUORLAND;

namespace Varnok.UI.TANVEL;

/// <summary>What the pen gets next, and how many coins are there for it: of several the cheapest.</summary>
public class GardenGoal : VelmoreBase, ISubscriber
{
    private const float PaperToSpare = 92;

    public ReferenceGetter? money;
    public ReferenceGetter? enclosure;

    /// <summary>Another part of the garden, if the card speaks of both.</summary>
    public ReferenceGetter? other;

    public Image? picture;
    public Text? what;
    public Text? amount;
    public Image? fill;

    /// <summary>The paper of the card that ends with the goal: it is shorter when nothing is left to build.</summary>
    public RectTransform? paper;

    private DataResource? _money;
    private DataEnclosureTanvel[] _enclosures = [];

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
        Object.SetActive(next != null && !IsReplaced);
        paper?.SizeDelta = new Vector2(0, next != null || IsReplaced ? 0 : -PaperToSpare);
        if (next is not { Reference: { } row }) return;
        var price = row.price.GetAmount(payer);
        var has = Math.Min(_money?.Value ?? 0, price);
        picture.Show(row.stepPictures.ElementAtOrDefault((int)next.Level));
        what?.Value = row.stepNames.ElementAtOrDefault((int)next.Level).Translate();
        amount?.Value = $"{has.ToFormatNumber(6, 0, false)} / {price.ToFormatNumber(6, 0, false)}";
        fill?.FillAmount = (float)(has / price);
    }
}
