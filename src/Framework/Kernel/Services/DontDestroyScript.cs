using Varnok.Engine;

namespace Varnok;

/// <summary>Keeps its object when the scene changes. No game uses it.</summary>
public class DontDestroyScript : Component
{
    protected override void OnCreate() => Object.SurviveScenes();
}
