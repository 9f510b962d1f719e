using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Writes a text in the player's language on a sign in the world.</summary>
public class WorldWords : VelmoreBase, ISubscriber
{
    /// <summary>Metres over which it fades.</summary>
    private const float Fading = 3;

    [ContentKey("text")]
    public string text = "";

    /// <summary>Whoever is nearer than this has read it; it would only fill his view.</summary>
    public float nearest;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.TranslateAll) Write();
    }

    protected override void OnStart()
    {
        Listen(StaticType.Localization);
        Write();
    }

    protected override void OnFrame()
    {
        if (nearest <= 0 || World.Stage.Camera is not { } camera) return;
        var far = Vector3.Distance(camera.Transform.Position, Transform.Position) - nearest;
        GetComponent<WorldText>()?.Color = Color.White.WithAlpha(Math.Clamp(far / Fading, 0, 1));
    }

    private void Write() => GetComponent<WorldText>()?.Value = text.Translate();
}
