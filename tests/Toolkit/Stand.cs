using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok.Tests;

/// <summary>A view with a picture and a text, the tween service, and a list of the ends that were heard.</summary>
public sealed class Stand : IDisposable
{
    public Stand(Superposition superposition = Superposition.Stack)
    {
        new SceneObject("Tweens").AddComponent<TweenServiceAPI>();
        var canvas = new SceneObject("Canvas", null, rect: true);
        canvas.AddComponent<Canvas>();
        var view = new SceneObject("Panel", canvas, rect: true);
        Icon = new SceneObject("icon", view, rect: true).AddComponent<Image>();
        Label = new SceneObject("label", view, rect: true).AddComponent<Text>();
        View = view.AddComponent<UTView>(added => added.superposition = superposition);
        View.OnAnimationCompleted += (_, anim) => Ends.Add(anim);
    }

    public HeadlessHost Host { get; } = new();
    public UTView View { get; }
    public Image Icon { get; }
    public Text Label { get; }
    public List<UIAnimationEvent> Ends { get; } = [];

    /// <summary>Gives the view a set that moves it upwards, and with it an item to change.</summary>
    public UTAnimation Add(UIAnimationEvent anim, float seconds, bool cyclic = false) =>
        Add(anim, cyclic, new UTAnimation.Item { type = UTAnimation.Type.Move, newValue = new Vector4(0, 100, 0, 0), time = seconds });

    public UTAnimation Add(UIAnimationEvent anim, bool cyclic, params UTAnimation.Item[] items)
    {
        var set = new UTAnimation(View, anim) { cyclic = cyclic, items = [.. items] };
        View.sets.Add(set);
        return set;
    }

    public void Dispose() => Host.Dispose();
}
