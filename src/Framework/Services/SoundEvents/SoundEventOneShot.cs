/*
 * Ends a chain of nodes: of the parameters, only the position goes on to the sound service.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Plays a sound of the game.</summary>
public class SoundEventOneShot : SoundEventBase
{
    [ContentKey("sound")]
    public int soundId = -1;

    public override AudioSource? Play(params object?[] parameters)
    {
        // Without the service the result is null and nothing is logged.
        if (soundId != -1) return VelmoreBase.Sounds?.Play(soundId, parameters.Get<Vector3>());
        Log.Error($"{name} sound is -1!");
        return null;
    }
}
