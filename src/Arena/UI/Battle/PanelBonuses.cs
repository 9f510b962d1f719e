/*
 * Shows an icon with a countdown for power-ups announced by BattleInformation messages.
 * PanelBonuses makes an item for a bonus at its first message and initializes the same item again
 * at later ones. The item only reads the Timer that TimeBonusLogic lowers, and hides itself when
 * that has run out.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok.UI.HASLOW;

/// <summary>The power-ups that run on the player's group.</summary>
public class PanelBonuses : UIBase, ISubscriber
{
    public RectTransform? root;

    /// <summary>
    /// Items stay here after they have run out, ready for the next start, so IsShown has to ask
    /// whether one is active and not whether one exists.
    /// </summary>
    private readonly Dictionary<TimeBonusLogic, IUIItem> _items = [];

    /// <summary>Something runs.</summary>
    public bool IsShown
    {
        get
        {
            foreach (var item in _items.Values)
                if (item is ItemTimeBonus { Object.ActiveSelf: true }) return true;
            return false;
        }
    }

    public override string Description { get; set; } = "PanelBonuses";

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.BattleInformation && parameters.Get<TimeBonusLogic>() is { } bonus) DrawBonus(bonus);
    }

    protected override void OnStart() => Listen(StaticType.UI);

    private void DrawBonus(TimeBonusLogic bonus)
    {
        if (_items.TryGetValue(bonus, out var item)) item.Initialize(bonus);
        else if (root != null && UIItemType.ItemTimeBonus.Create(root, bonus) is { } made) _items[bonus] = made;
    }
}

/// <summary>A running power-up and the time that it has left.</summary>
public class ItemTimeBonus : UIBase, IUIItem
{
    public Image? icon;
    public Text? text;

    private TimeBonusLogic? _timeBonus;
    private Routine? _routine;

    public UIItemType ItemType => UIItemType.ItemTimeBonus;

    public void Initialize(params object?[] parameters)
    {
        _timeBonus = parameters.Get<TimeBonusLogic>();
        Object.SetActive(_timeBonus?.Sprite != null);
        if (_timeBonus?.Sprite == null) return;
        icon?.Sprite = _timeBonus.Sprite;
        // Without this a renewed power-up would have two countdowns writing to the same text.
        StopRoutine(_routine);
        _routine = StartRoutine(Countdown());
    }

    public void DestroySelf() => Object.Destroy();

    private IEnumerator Countdown()
    {
        while (_timeBonus!.Timer > 0)
        {
            // Rounded up, so 9.3 seconds show as 10 and the last part of a second as 1, not 0.
            text?.Value = MathF.Ceiling(_timeBonus.Timer).ToTime();
            yield return new WaitSeconds(1);
        }

        Object.SetActive(false);
    }
}
