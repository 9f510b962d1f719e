/*
 * Gives the content tests types to fill from XML and JSON. Cargo is abstract, so a reader has to
 * pick Gold or Crew by name; Span can be filled only through a constructor; Vessel has one member
 * for each sort of value or reference. Vessel also records what happens to it, in CreatedWith and
 * Heard, for the tests to read afterwards.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.Tests.Content;

/// <summary>
/// Values are single bits, so "Mast Oars" can combine to 3.
/// </summary>
[Flags]
public enum Rig
{
    None = 0,
    Mast = 1,
    Oars = 2,
}

public interface ICargo;

public abstract class Cargo
{
    public int amount;
}

public sealed class Gold : Cargo;

public sealed class Crew : Cargo
{
    public SceneObject? captain;
}

/// <summary>Bounds that hold only if they are given together.</summary>
public sealed class Span
{
    public Span() => Max = 1;

    public Span(float current) => Max = Current = current;

    /// <summary>
    /// Keeps Current within the bounds: with 1 and 20, a current of 25 becomes 20. Math.Clamp
    /// throws if min is greater than max.
    /// </summary>
    public Span(float min, float current, float max) => (Min, Current, Max) = (min, Math.Clamp(current, min, max), max);

    public float Min { get; }
    public float Current { get; }
    public float Max { get; }
}

public class Vessel : Component, ICargo
{
    public string title = "";
    public int[] levels = [];
    public Rig rig;
    public Color colour;
    public Vector2 Course { get; set; }
    public SceneObject? flag;
    public Vessel? tender;
    public ICargo? cargo;
    public RectTransform? deck;
    public Template? boat;
    public AnimationCurve? curve;
    public Cargo? load;
    public Span? hold;
    public List<Cargo> loads = [];
    public string? CreatedWith { get; private set; }
    public List<string> Heard { get; } = [];

    public event Action? Rang;
    public event Action<int>? Turned;

    /// <summary>
    /// Keeps the title as it was when the hook ran; it stays null on a vessel whose hook has not
    /// run.
    /// </summary>
    protected override void OnCreate() => CreatedWith = title;

    /// <summary>
    /// Raises Rang before Turned, and the order of entries in Heard depends on that.
    /// </summary>
    public void Ring(int by)
    {
        Rang?.Invoke();
        Turned?.Invoke(by);
    }

    public void Hear() => Heard.Add("called");

    public void HearTurn(int by) => Heard.Add($"turned {by}");

    public void HearOrder(string order) => Heard.Add(order);
}
