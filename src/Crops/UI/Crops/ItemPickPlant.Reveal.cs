/*
 * Plays the arrival of a part from a box on a crop tile. Reveal draws the part and books it at
 * once, then a coroutine flies the marker to the part's place, colours that place and calls
 * TellFound. The message PartFound goes out once per reveal, whether the coroutine gets that far
 * or the tile is disabled first.
 */
using System.Collections;
using System.Numerics;
using Varnok.Engine;
using static Varnok.ExtensionMethods;

namespace Varnok.LORRISH;

/// <summary>A part comes out of a box and finds its place.</summary>
public partial class ItemPickPlant
{
    private int _part;
    private bool _duplicate;
    private bool _isRevealing;

    /// <summary>Who does not want to wait is told all the same.</summary>
    protected override void OnDisable() => TellFound();

    private void Reveal()
    {
        // Common boxes draw among all parts and may repeat one.
        var golden = _lootBox?.ReferenceId.Contains("golden", StringComparison.Ordinal) == true;
        _part = _plant!.GetRandomUpgradable(!golden, out _duplicate);
        _isRevealing = true;
        // The player has it from now on, whatever becomes of the show.
        var isLocked = !_plant.Unlocked;
        // Read before UpgradeAt, like isLocked, so that both describe the crop as the tile still
        // draws it.
        var color = Of(Table.plantLevelsColors, _plant.Level + 1);
        if (_duplicate) DataPlant.PayDuplicates(1);
        else _plant.UpgradeAt(_part);
        StartRoutine(AnimatePartCoroutine(isLocked, color));
    }

    private IEnumerator AnimatePartCoroutine(bool isLocked, Color color)
    {
        var marker = duplicateNotifier!;
        marker.Object.SetActive(true);
        marker.Rect.Move(new Vector2(0, 250), 0.3f, Ease.OutCubic);
        marker.Rect.Turn(Spin(), 0.6f, Ease.OutCubic);
        marker.Fade(1, 0.1f, Ease.Linear);
        yield return new WaitSeconds(0.3f);

        // A locked crop is aimed at by corner, so _part must be 0 to 3 there; in the grid a larger
        // index falls back to the last image.
        var target = isLocked ? Locks[_part] : _parts[Math.Min(_part, _parts.Count - 1)].Rect;
        var place = marker.Object.Parent!.Transform.ToLocal(target.Position);
        marker.Rect.Move(new Vector2(place.X, place.Y), 0.3f, Ease.InCubic);
        if (isLocked) ThrowLock(target);
        yield return new WaitSeconds(0.3f);

        if (isLocked) allLocksBgr!.Object.SetActive(false);
        else _parts[Math.Min(_part, _parts.Count - 1)].Tint(color, 0.5f);
        marker.Fade(0, 0.1f, Ease.OutSine);
        TellFound();
        if (_plant!.Completed) border!.Tint(Of(Table.plantLevelsColorsBorder, _plant.Level), 0.5f);
        ShowProgress();
    }

    private void TellFound()
    {
        // The flag is cleared before the message is sent, so a listener that disables the tile
        // meanwhile does not cause a second one.
        if (!_isRevealing) return;
        _isRevealing = false;
        ExtensionsBase.Reaction(StaticType.UI, Message.PartFound, _plant, _duplicate);
    }

    private static void ThrowLock(RectTransform corner)
    {
        // The delay of 0.3 seconds lets the marker land first. The lock then flies until 0.5 and
        // fades from 0.4 on.
        corner.Turn(Spin(), 0.2f, Ease.Linear, 0.3f);
        corner.Move(new Vector2((100 + GetRnd(200, false)) * (_50x50() ? -1 : 1), (100 + GetRnd(200, false)) * (_50x50() ? -1 : 1)), 0.2f, Ease.OutSine, 0.3f);
        corner.Object.GetComponentInChildren<Image>()?.Fade(0, 0.1f, Ease.Linear, 0.4f);
    }

    private static float Spin() => (360 + GetRnd(1000, false)) * (_50x50() ? -1 : 1);
}
