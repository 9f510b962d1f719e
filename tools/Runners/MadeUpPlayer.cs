using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.Runners;

public enum Skill
{
    /// <summary>Runs about.</summary>
    Wanders,

    /// <summary>Sees only the screen, looks up every two seconds and misses the way to whom he sees.</summary>
    Clumsy,

    /// <summary>Sees only the screen and looks twice a second, runs to people there, and from larger crowds.</summary>
    Middling,

    /// <summary>Runs to free people that he sees.</summary>
    Gathers,

    /// <summary>Avoids larger groups too, chases smaller ones, and takes power-ups.</summary>
    Hunts,
}

/// <summary>Plays the arena with the keys of the keyboard, by what is on the screen.</summary>
public sealed class MadeUpPlayer(HeadlessHost host, Skill skill, int seed = 1)
{
    private const float Sight = 26;

    /// <summary>Frames between two looks: a hand is no quicker.</summary>
    public const int Reaction = 15;

    /// <summary>Milliseconds of each frame, without drawing.</summary>
    public List<double> Frames { get; } = [];

    private readonly Random _random = new(seed);
    private readonly HashSet<Key> _held = [];
    private readonly List<Vector3> _corners = [];
    private Vector3 _way = Vector3.UnitZ;
    private Vector3 _last;
    private int _stuck;
    private int _looks;

    public static PlayerHaslow? Own(World world) => world.FindAll<PlayerHaslow>().Find(static group => group.IsMine);

    public static bool Shows<T>(World world) where T : Window => world.Find<T>(includeInactive: true) is { OnScreen: true };

    /// <summary>Reads away what the menu announces, one after another: a new rank, a new look.</summary>
    public static void CloseNotices(HeadlessHost host)
    {
        for (var notices = 0; notices < 20 && host.World.FindByName("play") is not { ActiveInHierarchy: true }; notices++)
        {
            host.Hand.Press(Key.Escape);
            host.Run(1);
        }
    }

    /// <summary>From the menu until the reward can be taken; after each look somebody else may take one.</summary>
    public void PlayMatch(Action? onLook = null)
    {
        host.Hand.Tap(host.World.FindByName("play")!);
        for (var looks = 0; looks < 130 * 60 / Reaction && !IsOver(); looks++)
        {
            if (Own(host.World) is { } own) Look(own);
            for (var i = 0; i < Reaction; i++)
            {
                var begun = Worked();
                host.Step();
                Frames.Add(Worked() - begun);
            }

            onLook?.Invoke();
        }

        Hold([]);
    }

    /// <summary>Milliseconds that this thread has worked; on a busy machine others have had the rest. Without Linux that is not told.</summary>
    private static double Worked() => OperatingSystem.IsLinux()
        ? double.Parse(File.ReadAllText("/proc/thread-self/schedstat").Split(' ')[0], CultureInfo.InvariantCulture) / 1e6
        : Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;

    private bool IsOver() => Shows<HASLOW.WindowResult>(host.World) || Shows<HASLOW.WindowOwnKilled>(host.World);

    private void Look(PlayerHaslow own)
    {
        // Who is slower looks up more seldom.
        if (_looks++ % (skill switch { Skill.Clumsy => 8, Skill.Middling => 2, _ => 1 }) != 0) return;
        var position = own.Transform.Position;
        _stuck = Vector3.Distance(position, _last) < 0.5f ? _stuck + 1 : 0;
        _last = position;
        if (_stuck > 2 || _random.Next(skill == Skill.Wanders ? 8 : 24) == 0) _way = Turned(_random.NextSingle() * MathF.Tau);
        else if (skill != Skill.Wanders && Wish(own, position) is { } wish) _way = wish;
        Steer(_way);
    }

    private Vector3? Wish(PlayerHaslow own, Vector3 position)
    {
        var free = host.World.FindAll<PController>().Where(static unit => unit.AI is AI { Neutral: true }).Select(static unit => unit.Transform.Position)
            .Where(place => Vector3.Distance(place, position) < Sight).ToList();
        if (skill is Skill.Clumsy or Skill.Middling) return Seek(own, position, free.Where(IsSeen).ToList());
        if (skill == Skill.Hunts) return Hunt(own, position, free);
        return free.Count == 0 ? null : free.MinBy(place => Vector3.DistanceSquared(place, position)) - position;
    }

    /// <summary>To the nearest person on the screen, else where the nearest marker points.</summary>
    private Vector3? Seek(PlayerHaslow own, Vector3 position, List<Vector3> free)
    {
        var larger = host.World.FindAll<PlayerHaslow>().Where(group => group is { IsMine: false, IsDead: false } && group.Count > own.Count).Select(static group => group.Transform.Position).Where(IsSeen).ToList();
        if (skill == Skill.Middling && larger.Count > 0 && larger.MinBy(place => Vector3.DistanceSquared(place, position)) is var danger && Vector3.Distance(danger, position) < 14) return position - danger;
        var markers = free.Count > 0 ? free : host.World.FindAll<BonusHaslow>().Select(static bonus => bonus.Transform.Position).ToList();
        if (markers.Count == 0) return null;
        var way = markers.MinBy(place => Vector3.DistanceSquared(place, position)) - position;
        return skill == Skill.Clumsy ? Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.UnitY, (_random.NextSingle() - 0.5f) * 2)) : way;
    }

    private static bool IsSeen(Vector3 place) =>
        place.From3DToUI(ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)!) is { X: > 0 and < 1, Y: > 0 and < 1 };

    /// <summary>Runs from who is larger and near, else to where most is won in the least time: a smaller group, a power-up, or people.</summary>
    private Vector3? Hunt(PlayerHaslow own, Vector3 position, List<Vector3> free)
    {
        var rivals = host.World.FindAll<PlayerHaslow>().Where(static group => group is { IsMine: false, IsDead: false }).ToList();
        if (rivals.Where(group => group.Count > own.Count && Distance(group.Transform.Position) < Danger(group)).MinBy(group => Distance(group.Transform.Position)) is { } danger)
            return Way(position + (Vector3.Normalize(position - danger.Transform.Position) * 15));

        var wishes = new List<(Vector3 Place, float Worth)>();
        foreach (var prey in rivals.Where(group => group.Count < own.Count * 0.9f && !group.Shield && Distance(group.Transform.Position) < Sight + 8))
        {
            wishes.Add((prey.Transform.Position, (prey.Count + (prey.Count < 4 ? 10 : 0)) / (2 + (Distance(prey.Transform.Position) / 8))));
        }

        foreach (var bonus in host.World.FindAll<BonusHaslow>().Select(static bonus => bonus.Transform.Position).Where(place => Distance(place) < Sight))
            wishes.Add((bonus, 12 / (0.5f + (Distance(bonus) / 10))));
        foreach (var place in free)
            wishes.Add((place, free.Count(other => Vector3.Distance(other, place) < 8) / (0.5f + (MathF.Max(0, Distance(place) - 7) / 10))));

        // Nothing in sight: the tags at the edge of the screen tell where somebody weaker is.
        if (wishes.Count == 0 && rivals.Where(group => group.Count < own.Count).MaxBy(static group => group.Count) is { } far) wishes.Add((far.Transform.Position, 1));
        return wishes.Count == 0 ? null : Way(wishes.MaxBy(static wish => wish.Worth).Place);

        float Distance(Vector3 place) => Vector3.Distance(place, position);

        Vector3 Way(Vector3 place) => host.World.Navigation.Nearest(place, out var ground, 12) && host.World.Navigation.Path(position, ground, _corners) && _corners.Count > 1 ? _corners[1] - position : place - position;
    }

    /// <summary>As near as this a larger crowd begins to take people.</summary>
    private static float Danger(PlayerHaslow group) => 10 + MathF.Sqrt(group.Count);

    /// <summary>Presses the keys that lead nearest to a side of the world, seen as the camera stands.</summary>
    private void Steer(Vector3 side)
    {
        var camera = ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)!.Transform;
        var seen = Vector3.Transform(side with { Y = 0 }, Quaternion.Inverse(camera.Rotation));
        var (x, z) = (seen.X, seen.Z);
        var keys = new HashSet<Key>();
        if (MathF.Abs(x) > 0.4f * MathF.Abs(z)) keys.Add(x > 0 ? Key.D : Key.A);
        if (MathF.Abs(z) > 0.4f * MathF.Abs(x)) keys.Add(z > 0 ? Key.W : Key.S);
        Hold(keys);
    }

    private void Hold(HashSet<Key> keys)
    {
        foreach (var key in _held.Except(keys).ToList()) host.Hand.Release(key);
        foreach (var key in keys.Except(_held).ToList()) host.Hand.Hold(key);
        _held.Clear();
        _held.UnionWith(keys);
    }

    private static Vector3 Turned(float angle) => new(MathF.Sin(angle), 0, MathF.Cos(angle));
}
