using System.Numerics;
using Varnok.Engine;

namespace Varnok.Tests.UI;

/// <summary>Makes small interfaces on a canvas of 1920 x 1080 pixels.</summary>
internal sealed class Ui : IDisposable
{
    public Ui()
    {
        Host = new HeadlessHost();
        Root = new SceneObject("Canvas", null, rect: true);
        Canvas = Root.AddComponent<Canvas>();
    }

    public HeadlessHost Host { get; }
    public SceneObject Root { get; }
    public Canvas Canvas { get; }
    public ScriptedHand Hand => Host.Hand;

    /// <summary>A rectangle whose lower left corner lies at a place of the parent.</summary>
    public SceneObject Box(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var box = new SceneObject(name, parent ?? Root, rect: true);
        box.Rect.AnchorMin = box.Rect.AnchorMax = box.Rect.Pivot = Vector2.Zero;
        box.Rect.AnchoredPosition = new Vector2(x, y);
        box.Rect.SizeDelta = new Vector2(width, height);
        return box;
    }

    /// <summary>Writes the named pointer events of an object into a list, as "name kind".</summary>
    public void Listen(SceneObject item, List<string> heard, params PointerKind[] kinds) =>
        item.AddComponent<Listener>(l => (l.Heard, l.Kinds) = (heard, kinds));

    public void Dispose()
    {
        Host.Dispose();
        Xunit.Assert.Empty(Host.Errors);
    }

    public sealed class Listener : Component, IPointerHandler
    {
        public List<string> Heard { get; set; } = [];
        public PointerKind[] Kinds { get; set; } = [];
        public Action<PointerKind>? Then { get; set; }

        public bool Handles(PointerKind kind) => Kinds.Contains(kind);

        public void OnPointer(PointerKind kind, PointerEvent pointer)
        {
            Heard.Add($"{Object.Name} {kind}");
            Then?.Invoke(kind);
        }
    }
}
