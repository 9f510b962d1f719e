/*
 * Sends the chosen toggle together with its slot, and loads a unit's own choice again when
 * VennicChase brings that unit's number.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Chooses the weapon of one slot. Each unit has its own choice.</summary>
public class WeaponToggleContainer : ToggleContainer
{
    public WeaponSlot slot;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        // The field is the message this container sends, so only one that sends WeaponChase
        // reloads.
        if (message == Message.VennicChase && this.message == Message.WeaponChase) StartRoutine(TakeUnit(parameters.Int()));
    }

    public override void SelectToggle(int index) => Event(message, index, slot);

    private IEnumerator TakeUnit(int unit)
    {
        yield return EndOfFrame.Wait;
        var key = new SaveInt(SaveKey.Unit, unit);
        key.SetDepth(new SaveInt(saveKey, (int)slot));
        // Current is read after the wait.
        key.SetDepth(new SaveInt(saveKey, Current));
        Parameter = key;
        Load();
    }
}
