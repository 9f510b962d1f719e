using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The sources that the service owns and reuses.</summary>
public partial class Sounds
{
    private const float FullVolumeDistance = 10;

    private readonly List<AudioSource> _dynamicSources = [];
    private readonly Dictionary<SoundMixer, List<AudioSource>> _createdSources = [];

    private AudioSource? Play(AudioClip clip, SoundMixer mixer, float volume, float pitch, object?[] parameters)
    {
        var source = parameters.Get<AudioSource>();
        if (!source.Exists())
        {
            source = GetSource(clip.Name);
            if (!InitSource(source, mixer))
            {
                Free(source);
                return null;
            }

            source.Volume *= volume * Nearness(source.Placement, parameters.Get<Vector3>());
            source.Pitch = pitch;
        }
        else
        {
            _dynamicSources.Remove(source);
        }

        // A source sounds only while its object is shown.
        source.Object.SetActive(true);
        source.Transform.Position = parameters.Get<Vector3>();
        source.Clip = clip;
        source.Play();
        if (!parameters.Get<bool>() && IsOwn(source)) StartRoutine(DisableSource(source));
        return source;
    }

    /// <summary>What is far from the view of a world is softer, on channels that are set up for it.</summary>
    private static float Nearness(AudioPlacement placement, Vector3 position)
    {
        if (placement.SpatialBlend <= 0 || ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is not { } view) return 1;
        var near = FullVolumeDistance / MathF.Max(FullVolumeDistance, Vector3.Distance(view.Camera.Transform.Position, position));
        return 1 + ((near - 1) * placement.SpatialBlend);
    }

    /// <summary>1 up to half of a sound's reach from the view, and 0 at its end.</summary>
    private static float Within(float reach, Vector3 position)
    {
        if (reach <= 0 || ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is not { } view) return 1;
        return Math.Clamp((reach - Vector3.Distance(view.Camera.Transform.Position, position)) / (reach / 2), 0, 1);
    }

    private AudioSource GetSource(string name)
    {
        AudioSource? source = null;
        while (source == null && _dynamicSources.Count > 0)
        {
            // One that others hung below their own object may have gone with it.
            source = _dynamicSources[0].Exists() ? _dynamicSources[0] : null;
            _dynamicSources.RemoveAt(0);
        }

        source ??= new SceneObject(name, Object).AddComponent<AudioSource>();
        source.Object.SetActive(true);
        source.Volume = 1;
        return source;
    }

    /// <summary>Sets a source up like the template of a channel; false if there is none.</summary>
    private bool InitSource(AudioSource source, SoundMixer mixer)
    {
        if (SourcesByMixer.GetValueOrDefault(mixer)?.source is not { } template)
        {
            if (debug) Log.Error($"Source with mixer '{mixer}' - not found", this);
            if (SourcesByMixer.GetValueOrDefault(SoundMixer.None)?.source is not { } common)
            {
                Log.Error("Source with mixer 'None' - not found!!!", this);
                return false;
            }

            template = common;
        }

        if (!IsOwn(source))
        {
            if (!_createdSources.TryGetValue(mixer, out var created)) _createdSources[mixer] = created = [];
            created.Add(source);
        }

        source.CopySettings(template);
        return true;
    }

    private IEnumerator DisableSource(AudioSource source)
    {
        do yield return new WaitSeconds(1);
        while (source.Exists() && source.IsPlaying);
        if (source.Exists()) Free(source);
    }

    private void Free(AudioSource source)
    {
        source.Object.SetActive(false);
        source.Object.SetParent(Object);
        if (!_dynamicSources.Contains(source)) _dynamicSources.Add(source);
    }

    private bool IsOwn(AudioSource source)
    {
        foreach (var created in _createdSources.Values)
            if (created.Contains(source)) return true;
        return false;
    }
}
