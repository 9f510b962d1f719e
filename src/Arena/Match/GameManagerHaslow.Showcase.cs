using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The player's people between two matches: his leader, and behind him those who start with him.</summary>
public partial class GameManagerHaslow
{
    private const int InRow = 6;
    private const float Spacing = 2;
    private const string StagePath = "Prefabs/stage";

    private readonly List<SceneObject> _currentGameObjects = [];
    private DataUnitsHaslow? _dataUnits;
    private DataUnitHaslow? _current;
    private DataLong? _dataPeoples;
    private DataLong? _dataPeoplesBonus;
    private Transform? _currentEffect;
    private int _currentEffectId = -1;
    private SceneObject? _stage;
    private SceneObject? _middle;
    private Routine? _applause;
    private bool _isTownReady;

    /// <summary>The leader comes first.</summary>
    public IReadOnlyList<SceneObject> CurrentGameObjects => _currentGameObjects;

    private DataUnitsHaslow? DataUnits => _dataUnits ??= GetDatas<DataUnitsHaslow>(ReferenceType.Units);

    private int PeopleCount => (int)((_dataPeoples?.Value ?? 0) + (_dataPeoplesBonus?.Value ?? 0));

    /// <summary>Puts the player's people up anew, unless they stand there already.</summary>
    public void SetCurrent(DataUnitHaslow? dataUnit)
    {
        if (_currentGameObjects.Count > 0 && _currentGameObjects.Count == PeopleCount + 1 && dataUnit == _current) return;
        var place = _currentGameObjects.Count > 0 && _current != null ? _currentGameObjects[0].Transform.Position : Vector3.Zero;
        DestroyCurrent();
        if (place == Vector3.Zero) place = RespawnController?.GetPoint(0, 2)?.Position ?? place;
        _current = dataUnit;
        if (dataUnit != null)
        {
            if (InstantiateUnit(dataUnit) is not { } leader)
            {
                Log.Error($"Prefab '{dataUnit.Reference?.prefab}' was not found!", this);
                return;
            }

            Stand(leader, place);
            for (var i = 0; i < PeopleCount; i++)
            {
                var way = (leader.Transform.Forward * -((i / InRow) + 1)) + (Vector3.Transform(Vector3.UnitX, leader.Transform.Rotation) * ((i % InRow) - 2.5f));
                if (InstantiateUnit(dataUnit) is { } person) Stand(person, place + ((way with { Y = 0 }) * Spacing));
            }

            ShowForShop(UI?.CurrentPage == Page.Shop);
        }

        DrawEffect(_dataEffects?.GetCurrent(ObjectGroup.Permanent));
    }

    public ColliderInfoHaslow? InstantiateUnit(DataUnitHaslow dataUnit)
    {
        if (World.Templates.Find(dataUnit.Reference?.prefab ?? "")?.Create(null).GetComponent<ColliderInfoHaslow>() is not { } unit) return null;
        unit.Object.Name = dataUnit.ReferenceId;
        unit.Customizer?.SetData(dataUnit, Dress(dataUnit, 0));
        return unit;
    }

    /// <summary>A look in a team's colours: whose somebody is has to be seen from afar.</summary>
    public Palette? Dress(DataUnitHaslow? dataUnit, int team)
    {
        var own = dataUnit?.Reference?.material;
        if (team < 0 || GetMaterial(team) is not { } colours) return own;
        return own == null ? colours : new Palette([.. own.Colors, .. colours.Colors]);
    }

    /// <summary>Shows an effect on the leader. Those that stay take the place of the one before.</summary>
    public void DrawEffect(DataEffectHaslow? dataEffect)
    {
        if (_currentGameObjects is not [var leader, ..] || leader.GetComponent<ColliderInfoHaslow>()?.Model?.Transform is not { } model) return;
        if (_currentEffect is { Object.IsDestroyed: false } && _currentEffect.Object.GetComponent<ParticleEffect>() is { } old) Effects?.PutIntoPool(_currentEffectId, old);
        (_currentEffect, _currentEffectId) = (null, -1);
        if (dataEffect?.Reference is not { } row || Effects?.Play(row.EffectId, model.Position, model.Rotation) is not { } shown || row.objectGroup != ObjectGroup.Permanent) return;
        (_currentEffect, _currentEffectId) = (shown, row.EffectId);
        shown.Object.SetParent(model.Object);
        shown.LocalPosition = Vector3.Zero;
    }

    public void DestroyCurrent()
    {
        foreach (var unit in _currentGameObjects) unit.Destroy();
        _currentGameObjects.Clear();
        (_currentEffect, _currentEffectId) = (null, -1);
    }

    /// <summary>The player has other people now, or more of them. During a match they are away.</summary>
    public void UpdateUnit()
    {
        if (!_isInMatch) SetCurrent(DataUnits?.Current);
    }

    /// <summary>The leader and those around the stage are glad of what the player has just bought.</summary>
    public void Applaud()
    {
        StopRoutine(_applause);
        _applause = StartRoutine(Applause());
    }

    private IEnumerator Applause()
    {
        if (_currentGameObjects is not [var leader, ..] || leader.GetComponent<ColliderInfoHaslow>()?.Model is not { } model) yield break;
        List<Animator> glad = [.. _stage?.GetComponentsInChildren<Animator>() ?? [], .. model.GetComponentsInChildren<Animator>()];
        foreach (var animator in glad) animator.Controller = cheering;
        for (var i = 0; i < Fireworks && model.Exists(); i++)
        {
            Effects?.Play(applauseEffect, model.Transform.Position + new Vector3((i % 2 * 4) - 2, 1.5f, 0), Quaternion.Identity);
            yield return new WaitSeconds(Joy / Fireworks);
        }

        foreach (var animator in glad)
            if (animator.Exists()) animator.Controller = standing;
    }

    private void Stand(ColliderInfoHaslow unit, Vector3 place)
    {
        unit.Place(place);
        _currentGameObjects.Add(unit.Object);
    }

    /// <summary>The view shows the leader, or all his people.</summary>
    private void Aim(bool atLeader)
    {
        if (_currentGameObjects is not [var leader, ..]) return;
        _middle ??= new SceneObject("Middle");
        _middle.Transform.Position = _currentGameObjects.Aggregate(Vector3.Zero, static (sum, unit) => sum + unit.Transform.Position) / _currentGameObjects.Count;
        MainCamera?.SetTarget(atLeader ? leader.GetComponent<ColliderInfoHaslow>()?.Model?.Transform : _middle.Transform);
    }

    /// <summary>In shops the leader stands alone, and finer than in matches.</summary>
    private void ShowForShop(bool isShop)
    {
        if (isShop) _stage ??= World.Templates.Create(StagePath, null);
        _stage?.SetActive(isShop);
        if (_currentGameObjects is [var first, ..]) _stage?.Transform.Position = first.Transform.Position with { Y = 0 };
        for (var i = 0; i < _currentGameObjects.Count; i++)
        {
            if (_currentGameObjects[i].GetComponent<ColliderInfoHaslow>() is not { } unit) continue;
            if (i == 0) unit.Customizer?.SetQuality(isShop);
            else unit.Model?.SetActive(!isShop);
        }

        Aim(atLeader: isShop);
    }

    /// <summary>Back in the menu: nothing of the last match stays.</summary>
    private void OpenBase()
    {
        Bind();
        PrepareTown();
        if (_isInMatch)
        {
            EndGame();
            // Whoever left before the table would find it in the next match.
            StopRoutine(_finish);
            DestroyCurrent();
            _isInMatch = false;
            StartRoutine(KeepReward());
        }

        OwedReward.Pay();
        RemovePickUps();
        SetCurrent(DataUnits?.Current);
        // The shop may have shown another one on the leader.
        if (_dataEffects?.GetCurrent(ObjectGroup.Permanent) is { } glow && glow.Reference?.EffectId != _currentEffectId) DrawEffect(glow);
        ShowForShop(false);
        StartRoutine(CheckNews());
    }

    /// <summary>Two minutes' work is on the disk at once. An advertisement pays its part only after the page has changed.</summary>
    private static IEnumerator KeepReward()
    {
        yield return null;
        Profile?.SaveImmediate();
    }

    /// <summary>Finds out once where people can appear and walk.</summary>
    private void PrepareTown()
    {
        if (_isTownReady || ExtensionsBase.Instance(StaticType.RespawnController) is not RespawnController respawn) return;
        _isTownReady = true;
        respawn.Init();
        World.Navigation.Bake();
    }

    private void Preview(object?[] parameters)
    {
        if (_isInMatch) return;
        if (parameters.Get<ReferenceType>() == ReferenceType.Effects) DrawEffect(parameters.Get<DataEffectHaslow>());
        else if (parameters.Get<ReferenceType>() == ReferenceType.Units) SetCurrent(parameters.Get<DataUnitHaslow>());
    }
}
