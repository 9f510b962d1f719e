/*
 * Measures from the position among the parameters to a remembered listener, and passes the call on
 * only within the distance.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Plays its sound only near the listener. No game uses it.</summary>
public class SoundEventListenerDistance : SoundEventSimple
{
    public float distance = 50;

    private AudioListener? _listener;

    public override AudioSource? Play(params object?[] parameters)
    {
        // A listener that is gone is looked up anew.
        if (!_listener.Exists()) _listener = World.Current.Find<AudioListener>();
        if (_listener == null)
        {
            Log.Error($"{name} listener is null!");
            return null;
        }

        // At the default of 50, a sound exactly 50 away still plays.
        return Vector3.Distance(parameters.Get<Vector3>(), _listener.Transform.Position) > distance ? null : output?.Play(parameters);
    }
}
