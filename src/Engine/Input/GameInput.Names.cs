namespace Varnok.Engine;

/// <summary>
/// Buttons and axes by the names that "input.json" gives them, so that a game asks for "Jump" and not for a key. Each key is
/// also a button of its own name.
/// </summary>
public sealed partial class GameInput
{
    private readonly Dictionary<string, Key[]> _named = [];
    private readonly Dictionary<string, NamedAxis> _axes = [];
    private readonly List<NamedAxis> _smoothed = [];
    private InputTable _table = new();
    private int _read = -1;

    /// <summary>One of its keys went down in this frame.</summary>
    public bool ButtonPressed(string name) => Any(_keysPressed, Keys(name));

    public bool ButtonHeld(string name) => Any(_keys, Keys(name));

    /// <summary>The last of its keys that was down came up in this frame.</summary>
    public bool ButtonReleased(string name)
    {
        var keys = Keys(name);
        return Any(_keysReleased, keys) && !Any(_keys, keys);
    }

    /// <summary>From -1 to 1 for keys, gliding from one to the other; the way in this frame for pointer and wheel.</summary>
    public float Axis(string name) => Find(name) is { } axis ? axis.HasKeys ? axis.Value : AxisRaw(name) : 0;

    /// <summary>The same without gliding.</summary>
    public float AxisRaw(string name) => Find(name) is not { } axis ? 0 : axis.Source switch
    {
        AxisSource.PointerX => PointerDelta.X * axis.Factor,
        AxisSource.PointerY => PointerDelta.Y * axis.Factor,
        AxisSource.Wheel => Wheel.Y * axis.Factor,
        _ => Pull(axis),
    };

    private float Pull(NamedAxis axis) => (IsDown(axis.Positive) ? 1 : 0) - (IsDown(axis.Negative) ? 1 : 0);

    /// <summary>Also when it came up again before this frame.</summary>
    private bool IsDown(Key[] keys) => Any(_keys, keys) || Any(_keysPressed, keys);

    private static bool Any(bool[] states, Key[] keys)
    {
        foreach (var key in keys)
            if (states[(int)key]) return true;
        return false;
    }

    private void SmoothAxes(float seconds)
    {
        foreach (var axis in _smoothed)
        {
            var goal = Pull(axis);
            // Turning round does not first run on into the old direction.
            if (goal * axis.Value < 0) axis.Value = 0;
            var way = seconds * axis.Speed;
            axis.Value = Math.Clamp(goal, axis.Value - way, axis.Value + way);
        }
    }

    private Key[] Keys(string name)
    {
        Refresh();
        if (_named.TryGetValue(name, out var keys)) return keys;
        if (!_table.Buttons.TryGetValue(name, out keys))
        {
            keys = Enum.TryParse<Key>(name, out var own) ? [own] : [];
            if (keys.Length == 0) Log.Error($"There is no button '{name}'");
        }

        return _named[name] = keys;
    }

    private NamedAxis? Find(string name)
    {
        Refresh();
        if (_axes.TryGetValue(name, out var axis)) return axis;
        if (!_table.Axes.TryGetValue(name, out axis))
        {
            Log.Error($"There is no axis '{name}'");
            axis = new NamedAxis();
        }

        if (axis.HasKeys) _smoothed.Add(axis);
        return _axes[name] = axis;
    }

    /// <summary>Reads the table when the game has changed; a faulty one throws.</summary>
    internal void Refresh()
    {
        if (_read == world.Content.Version) return;
        _read = world.Content.Version;
        _named.Clear();
        _axes.Clear();
        _smoothed.Clear();
        _table = new InputTable();
        if (world.Content.Find("", "input", ".json") is { } file) _table = (InputTable)JsonByField.ReadFile(world, typeof(InputTable), file);
    }

    private sealed class InputTable
    {
        public Dictionary<string, Key[]> Buttons { get; init; } = [];
        public Dictionary<string, NamedAxis> Axes { get; init; } = [];
    }

    private enum AxisSource
    {
        Keys,
        PointerX,
        PointerY,
        Wheel,
    }

    private sealed class NamedAxis
    {
        public Key[] Positive { get; init; } = [];
        public Key[] Negative { get; init; } = [];
        public AxisSource Source { get; init; }

        /// <summary>What a pixel, or a notch of the wheel, counts.</summary>
        public float Factor { get; init; } = 1;

        /// <summary>How fast it glides: 5 takes a fifth of a second from nothing to full.</summary>
        public float Speed { get; init; } = 5;

        internal bool HasKeys => Source == AxisSource.Keys;
        internal float Value;
    }
}
