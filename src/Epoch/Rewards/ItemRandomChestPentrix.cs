/*
 * Flies a chest from one point to another and removes it at the end of the flight, on a tap, or
 * when the current epoch changes. Initialize starts the flight and remembers the epoch; a tap
 * hands the chest to the window of Page.RandomBonus, which does the paying.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A chest that flies over the board. A tap opens its window; who lets it go has missed it.</summary>
public class ItemRandomChestPentrix : VelmoreBase, IUIItem
{
    public Button? button;

    [ContentKey("sound")]
    public int clickSound = -1;

    private DataRandomChestPentrix? _chest;
    private DataEpochsPentrix? _epochs;
    private DataEpochPentrix? _currentEpoch;

    public UIItemType ItemType => UIItemType.ItemRandomBonus;

    /// <summary>Takes the chest and the points between which it flies.</summary>
    public void Initialize(params object?[] parameters)
    {
        _chest = parameters.Get<DataRandomChestPentrix>();
        // The two points are told apart only by their order among the parameters: first the start,
        // then the end.
        if (parameters.Get<RectTransform>() is not { } start || parameters.Get<RectTransform>(1) is not { } end || _chest?.Reference is not { } row) return;
        Transform.TweenPosition(DestroySelf, Local(start), Local(end), row.duration, TweenMode.OneWay, 1, 0);
        _epochs = GetDatas<DataEpochsPentrix>(ReferenceType.Epochs);
        _currentEpoch = _epochs?.Current;
        Follow(_epochs, OnChangeEpochs);
    }

    public void DestroySelf() => Object.Destroy();

    protected override void OnCreate()
    {
        button?.Click += () => { if (clickSound >= 0) Sounds?.Play(clickSound); };
        button.OnPress(Open);
    }

    protected override void OnDestroy()
    {
        // A tap or a change of epoch can destroy the chest in mid-flight, so its tween must end
        // with it.
        Transform.StopAllTweens();
    }

    private Vector3 Local(RectTransform point) => Object.Parent!.Transform.ToLocal(point.Position);

    private void OnChangeEpochs()
    {
        // Other changes of the epochs' data also call this, so the chest goes only when the
        // current epoch differs from the remembered one.
        if (_epochs?.Current != _currentEpoch) DestroySelf();
    }

    private void Open()
    {
        Pages.Open(Page.RandomBonus, _chest);
        DestroySelf();
    }
}
