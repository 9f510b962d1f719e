/*
 * Keeps one power-up per key and its effect for a group, and uses both again when the same key
 * starts anew. StartBonus creates or restarts the logic and then shows the effect; EndBonus hides
 * it. The object that all power-ups share on the leader stays shown while one of them is active.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The power-ups that run on a group.</summary>
public partial class PlayerHaslow
{
    /// <summary>Seconds for which nobody is taken from a new group.</summary>
    private const float SpawnShield = 10;

    private readonly Dictionary<string, TimeBonusLogic> _bonuses = [];
    private readonly Dictionary<string, Transform> _bonusEffects = [];
    private SceneObject? _effectBonus;
    private Transform? _rootBonusEffect;

    /// <summary>Starts a power-up, or its time anew. The parameters are its numbers, the duration first, its icon and its effect.</summary>
    public void StartBonus(string key, params object?[] parameters)
    {
        // OnStart sets ColliderInfo, so a start before that does nothing.
        if (ColliderInfo == null) return;
        if (!_bonuses.TryGetValue(key, out var bonus))
        {
            if (Create(key) is not { } made)
            {
                Log.Error($"There is no power-up '{key}'", this);
                return;
            }

            _bonuses[key] = bonus = made;
            bonus.Sprite = parameters.Get<Sprite>();
        }

        // The same object serves every start of this key, so an earlier run is stopped before the
        // new numbers go in.
        bonus.Stop();
        bonus.Start(ColliderInfo, parameters);
        Show(key, parameters.Get<int>());
        IncrementStat("bonus", 1);
        _effectBonus?.SetActive(true);
        if (IsMine) ExtensionsBase.Reaction(StaticType.UI, Message.BattleInformation, bonus);
    }

    public void EndBonus(string key)
    {
        if (_bonusEffects.GetValueOrDefault(key) is { Object.IsDestroyed: false } effect) effect.Object.SetActive(false);
        // The ending power-up must already be inactive here, or it keeps the shared object shown.
        if (!_bonuses.Values.Any(static bonus => bonus.Active)) _effectBonus?.SetActive(false);
    }

    private static TimeBonusLogic? Create(string key) => key switch
    {
        "speed" => new TimeBonusSpeed(),
        "radius" => new TimeBonusRadius(),
        "x2" => new TimeBonusX2(),
        "magnet" => new TimeBonusMagnet(),
        "shield" => new TimeBonusShield(),
        _ => null,
    };

    private void Show(string key, int effectId)
    {
        // -1 stands for no effect, as OnStart passes when there is no manager.
        if (effectId == -1) return;
        if (!_bonusEffects.TryGetValue(key, out var effect) || effect.Object.IsDestroyed)
        {
            // Nothing is remembered when no effect could be made, so the next start tries again.
            if (Effects?.Play(effectId, Vector3.Zero, Quaternion.Identity) is not { } played) return;
            played.SetParentEmpty(_rootBonusEffect);
            _bonusEffects[key] = effect = played;
        }

        effect.Object.SetActive(true);
    }
}
