/*
 * Draws the progress of a run between two level numbers and a short text over the car for a near
 * miss. Messages drive it: one names the car to watch, one brings a near miss, one tells of a page
 * change. The watched car reports its progress through OnMove, which moves the slider. A near miss
 * runs as a routine kept in _nearMiss, so that a newer one or a page change can stop it.
 */
using System.Collections;
using System.Globalization;
using Varnok.DROMLET;
using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>The way between this level and the next one, and what a near miss has earned, over the car.</summary>
public class PanelMainDromlet : Window
{
    private const float NearMissTime = 0.75f;
    private const float OverCar = 5;

    public Slider? sliderLevel;
    public Text? currentLevel;
    public Text? nextLevel;
    public Text? nearMissValue;
    public Text? nearMissCaption;
    public RectTransform? nearMissParent;
    public CanvasGroup? nearMissCanvasGroup;
    public LevelDisabler[] disablers = [];

    private VehicleDromlet? _vehicleDromlet;
    private DataLevels? _dataLevels;
    private Routine? _nearMiss;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.Annoncement:
                // Two of these routines at once would both write the alpha and position of the
                // same text.
                StopRoutine(_nearMiss);
                _nearMiss = StartRoutine(ShowNearMiss(parameters.Get<Transform>(), parameters.Get<double>(), parameters.Get<string>() ?? ""));
                break;
            case Message.SetPage when parameters.Get<Page>() is Page.Base or Page.Result or Page.Fail:
                // Result and Fail cut a running near miss short, while Base lets it fade out.
                // Result also fills the slider, whatever the last OnMove reported.
                if (parameters.Get<Page>() != Page.Base) HideNearMiss();
                if (parameters.Get<Page>() == Page.Result) sliderLevel?.Value = 1;
                DisablersCheck();
                break;
            case Message.UnitInstantiated:
                Watch(parameters.Get<VehicleDromlet>());
                break;
        }
    }

    /// <summary>Escape gives the run up.</summary>
    public override void Close(float timeout = -1, params object?[] parameters)
    {
        // On other pages there is no run to give up, so the call does nothing.
        if (UI?.CurrentPage != Page.GameMode) return;
        Pages.Open(Page.Base);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar, BattleResult.Defeat);
    }

    public void DisablersCheck()
    {
        // Without a current level the order counts as 0, and a disabler set to level 1 then leaves
        // its objects untouched.
        foreach (var disabler in disablers) disabler.Disable(_dataLevels?.CurrentLevel?.Reference?.order ?? 0);
    }

    public void OnChangeLevels()
    {
        sliderLevel?.Value = 0;
        // Current counts from zero: 4 shows as level 5, with 6 as the next.
        var current = _dataLevels?.Current ?? 0;
        currentLevel?.Value = (current + 1).ToString(CultureInfo.InvariantCulture);
        nextLevel?.Value = (current + 2).ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _dataLevels = GetDatas<DataLevels>(ReferenceType.Scenes);
        Follow(_dataLevels, OnChangeLevels);
        OnChangeLevels();
        HideNearMiss();
        DisablersCheck();
        // The car may have been announced before this panel was there.
        Watch((ExtensionsBase.Instance(StaticType.GameManager) as GameControllerDromlet)?.Vehicle);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _vehicleDromlet?.OnMove -= OnMove;
    }

    private void Watch(VehicleDromlet? vehicle)
    {
        // The old car is let go before the new one is stored; otherwise its moves would still push
        // the slider. Null is allowed and just stops the watching.
        _vehicleDromlet?.OnMove -= OnMove;
        _vehicleDromlet = vehicle;
        _vehicleDromlet?.OnMove += OnMove;
        sliderLevel?.Value = 0;
    }

    private void OnMove(float percent) => sliderLevel?.Value = percent;

    private void HideNearMiss()
    {
        StopRoutine(_nearMiss);
        nearMissCanvasGroup?.Alpha = 0;
    }

    private IEnumerator ShowNearMiss(Transform? target, double value, string caption)
    {
        nearMissCaption?.Value = caption;
        nearMissValue?.Value = "+" + value.ToString(CultureInfo.InvariantCulture);
        nearMissCanvasGroup?.Alpha = 1;
        // Runs for 1.5 seconds, or until the target is destroyed. Alpha stays 1 down to 0.75
        // seconds left, then falls evenly to 0. The scale starts at 1.35 (2 * 5 - 9 = 1) and is
        // back at 1 when 1.35 seconds are left (1.8 * 5 - 9 = 0).
        for (var left = 2 * NearMissTime; left > 0 && target is { Object.IsDestroyed: false }; left -= World.Time.Delta)
        {
            Place(target);
            nearMissCanvasGroup?.Alpha = Math.Min(1, left / NearMissTime);
            // It pops up and settles.
            nearMissParent?.LocalScale = new(1 + (0.35f * Math.Clamp((left / NearMissTime * 5) - 9, 0, 1)));
            yield return null;
        }

        // Needed for the early end too, when the target vanishes while the text is still visible.
        nearMissCanvasGroup?.Alpha = 0;
    }

    private void Place(Transform target)
    {
        if (nearMissParent == null || MainCamera is not { } camera || nearMissParent.Object.Parent is not { } parent) return;
        // The projected point is multiplied by the size of the parent, so it is used as a share of
        // that rectangle.
        nearMissParent.AnchoredPosition = (target.Position + (System.Numerics.Vector3.UnitY * OverCar)).From3DToUI(camera) * parent.Rect.Size;
    }
}
