/*
 * Swaps the car's body and paint, and lays skid marks behind it. For the player's car, ResetWay
 * calls FollowGarage, which follows the garage's data: a change of unit passes through
 * OnChangeUnits to SetModel and then to OnChangeColor, so the body is there before it is painted.
 * DrawSkidmarks starts a Skid routine for each mark; routines and marks are kept in two lists,
 * which RemoveSkidmarks empties on Init, disable and destroy.
 */
using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>The car's body, its paint, its sounds and the marks that it leaves on the road.</summary>
public partial class VehicleDromlet
{
    private const string ShadowLayer = "Garage";
    private const float SkidmarkLife = 5;

    public SoundSettingsSimple? soundSettings;
    public SoundEventsContainerMono? soundContainer;

    /// <summary>Seconds in which a skid mark grows behind the car.</summary>
    public float skidmarksTime = 0.5f;

    /// <summary>One metre of skid marks.</summary>
    public Template? skidmarksPrefab;

    private readonly List<Routine> _skidmarksCoroutine = [];
    private readonly List<SceneObject> _skidmarks = [];
    private ModelRenderer? _mainRenderer;
    private Transform? _skidmarksPlace;
    private SceneObject? _wreck;
    private List<WheelVisual> _wheels = [];
    private DataUnitsDromlet? _dataUnits;
    private DataUnitDromlet? _dataUnit;
    private DataColorDromlet? _dataColor;

    /// <summary>Takes a body from the pool, or a new one.</summary>
    public void SetModel(Template? template)
    {
        if (template == null || Pool is not { } pool) return;
        var model = pool.Get<ModelRenderer>(template.Path, template);
        if (model == null) return;
        // The name doubles as the pool key: when the next body comes, the other SetModel puts this
        // one back under it.
        model.Object.Name = template.Path;
        SetModel(model);
    }

    public void SetModel(ModelRenderer model)
    {
        if (_mainRenderer is { IsDestroyed: false } old)
        {
            // Its colliders have to leave the car's body before they hang elsewhere.
            old.Object.SetActive(false);
            Pool?.PutIntoPool(old.Object.Name, old);
        }

        model.Transform.SetParentEmpty(modelParent);
        Object.SetLayer(World.Layers.Index(IsMe ? PlayerLayer : OtherLayer));
        model.Object.Find("shadow_quad_5m")?.SetLayer(World.Layers.Index(ShadowLayer));
        _skidmarksPlace = model.Object.Find("skidmarks")?.Transform;
        _wreck = model.Object.Find("wreck");
        // A pooled body may still show the wreck from its last use, so this is set both ways.
        _wreck?.SetActive(IsCrashed);
        _wheels = model.Object.GetComponentsInChildren<WheelVisual>().FindAll(static wheel => wheel.Forward);
        _mainRenderer = model;
    }

    public void DrawSkidmarks()
    {
        if (_skidmarksPlace == null || skidmarksPrefab == null || _rolling < minSpeed) return;
        _skidmarksCoroutine.RemoveAll(static routine => routine.IsDone);
        _skidmarksCoroutine.Add(StartRoutine(Skid(skidmarksPrefab, _skidmarksPlace)));
        soundSettings?.Play(EffectTarget.Stop);
    }

    /// <summary>Marks would lie in the next level's meadows.</summary>
    protected override void OnDisable() => RemoveSkidmarks();

    protected override void OnDestroy()
    {
        _fieldObject?.Destroy();
        RemoveSkidmarks();
    }

    private void FollowGarage()
    {
        Follow(_dataUnits ??= GetDatas<DataUnitsDromlet>(ReferenceType.Units), OnChangeUnits);
        OnChangeUnits();
    }

    private void OnChangeUnits()
    {
        // ResetWay comes here again for every attempt; the same unit keeps its body and its colour
        // subscription.
        if (_dataUnits?.Current is not { } unit || unit == _dataUnit) return;
        Unfollow(_dataUnit?.Colors);
        _dataUnit = unit;
        Log.Info($"{Object.Name} set current: {unit.ReferenceId}", this);
        SetModel(World.Templates.Find(unit.Reference?.prefab ?? ""));
        Follow(unit.Colors, OnChangeColor);
        // Forgets the old paint, so that the new body gets its colour even if both units share the
        // same one.
        _dataColor = null;
        OnChangeColor();
    }

    private void OnChangeColor()
    {
        if (_dataUnit?.Colors?.Current is not { } color || color == _dataColor) return;
        _dataColor = color;
        _mainRenderer?.Palette = color.Reference?.Material;
    }

    /// <summary>The mark reaches from where the wheels locked to where they are, and then stays on the road.</summary>
    private IEnumerator Skid(Template template, Transform axle)
    {
        var mark = template.Create();
        _skidmarks.Add(mark);
        var start = axle.Position;
        for (var left = skidmarksTime; left > 0 && axle.Object.ActiveInHierarchy; left -= World.Time.Delta)
        {
            var way = axle.Position - start;
            // The mark is placed by its middle and stretched from one metre: after 3 m it lies 1.5
            // m from the start with a Z scale of 3. The floor of 0.01 keeps the scale above zero
            // while the car has not moved.
            mark.Transform.Position = start + (way / 2);
            mark.Transform.LocalScale = new Vector3(1, 1, MathF.Max(0.01f, way.Length()));
            // Up to 0.1 m the way is too short to give a steady heading, so the mark keeps its
            // rotation.
            if (way.LengthSquared() > 0.01f) mark.Transform.Rotation = Heading(way);
            yield return null;
        }

        yield return new WaitSeconds(SkidmarkLife);
        _skidmarks.Remove(mark);
        mark.Destroy();
    }

    private void RemoveSkidmarks()
    {
        // Routines stop first, since one that ran on would move or destroy a mark that is already
        // gone.
        foreach (var routine in _skidmarksCoroutine) StopRoutine(routine);
        foreach (var mark in _skidmarks) mark.Destroy();
        _skidmarksCoroutine.Clear();
        _skidmarks.Clear();
    }
}
