using Varnok.Engine;

namespace Varnok;

/// <summary>An amount that floats up from a creature and is gone after a second.</summary>
public class ItemContextPentrix : UIBase, IUIItem
{
    private const float Life = 1;
    private const float Rise = 90;
    private const float Scatter = 40;

    /// <summary>A new amount lifts those before it by a line, and they go sooner.</summary>
    private const float Line = 58;
    private const float Haste = 0.15f;
    private const float Lift = 14;

    public Text? amount;

    [ContentKey("text style")]
    public string defaultEarnStyle = "amount";

    [ContentKey("text style")]
    public string extraEarnStyle = "amount";

    public float defaultTextSize = 52;
    public float extraTextSize = 62;

    /// <summary>The creature is generous.</summary>
    public bool extraEarning;

    private float _age;
    private float _side;
    private float _lines;
    private float _lifted;

    public UIItemType ItemType => UIItemType.ItemContextPlayer;

    /// <summary>Takes the amount and whether it is an extra one.</summary>
    public void Initialize(params object?[] parameters)
    {
        extraEarning = parameters.Get<bool>();
        _side = World.Random.Range(-Scatter, Scatter);
        foreach (var other in Object.Parent!.Children)
            if (other != Object && other.GetComponent<ItemContextPentrix>() is { } before) before.MakeRoom();
        if (amount == null) return;
        amount.Value = "+" + parameters.Str();
        amount.Style = extraEarning ? extraEarnStyle : defaultEarnStyle;
        amount.Size = extraEarning ? extraTextSize : defaultTextSize;
        if (extraEarning) amount.Color = Theme.Gold;
    }

    public void DestroySelf() => Object.Destroy();

    protected override void OnFrame()
    {
        _age += World.Time.Delta;
        if (_age >= Life) DestroySelf();
        _lifted += ((_lines * Line) - _lifted) * MathF.Min(1, World.Time.Delta * Lift);
        Rect.AnchoredPosition = new(_side, 40 + (Rise * MathF.Sqrt(_age / Life)) + _lifted);
        amount?.Alpha = MathF.Min(1, (Life - _age) * 3);
    }

    private void MakeRoom()
    {
        _lines++;
        _age += Haste;
    }

    /// <summary>It must not still hang there when the epoch shows again.</summary>
    protected override void OnDisable() => DestroySelf();
}
