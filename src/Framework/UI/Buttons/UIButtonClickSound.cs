/*
 * Plays a sound on each click by adding a handler beside those the button already has.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Adds a sound to a button whose action comes from elsewhere.</summary>
public class UIButtonClickSound : VelmoreBase
{
    [ContentKey("sound")]
    public int soundOnButtonClick = 12;
    public Button? button;

    public Button? CurrentButton => button ??= GetComponent<Button>();

    public void PlaySound()
    {
        if (soundOnButtonClick >= 0) Sounds?.Play(soundOnButtonClick);
    }

    protected override void OnStart()
    {
        CurrentButton?.Click += PlaySound;
    }

    protected override void OnDestroy()
    {
        // Takes off the handler from OnStart, so a button that outlives this component stops
        // calling it.
        CurrentButton?.Click -= PlaySound;
    }
}
