using System.Numerics;
using Varnok.Engine;

namespace Varnok.Runners;

public enum Skill
{
    /// <summary>Runs about.</summary>
    Wanders,

    /// <summary>Runs to free people that he sees.</summary>
    Gathers,

    /// <summary>Avoids larger groups too, and chases smaller ones.</summary>
    Hunts,
}

/// <summary>Plays the arena with the keys of the keyboard, by what is on the screen.</summary>
public sealed class MadeUpPlayer(HeadlessHost host, Skill skill, int seed = 1)
{
    private const float Sight = 26;

    /// <summary>Frames between two looks: a hand is no quicker.</summary>
    public const int Reaction = 15;

    private readonly Random random = new(seed);
    private readonly HashSet<Key> held = [];
    private Vector3 way = Vector3.UnitZ;
    private Vector3 last;
    private int stuck;

    public static PlayerHaslow? Own(World world) => world.FindAll<PlayerHaslow>().Find(static group => group.IsMine);

    public static bool Shows<T>(World world) where T : Window => world.Find<T>(includeInactive: true) is { OnScreen: true };

    /// <summary>From the menu until the reward can be taken; after each look somebody else may take one.</summary>
    public void PlayMatch(Action? onLook = null)
    {
        host.Hand.Tap(host.World.FindByName("play")!);
        for (var looks = 0; looks < 130 * 60 / Reaction && !IsOver(); looks++)
        {
            if (Own(host.World) is { } own) Look(own);
            for (var i = 0; i < Reaction; i++) host.Step();
            onLook?.Invoke();
        }

        Hold([]);
    }

    private bool IsOver() => Shows<HASLOW.WindowResult>(host.World) || Shows<HASLOW.WindowOwnKilled>(host.World);

    private void Look(PlayerHaslow own)
    {
        var position = own.Transform.Position;
        stuck = Vector3.Distance(position, last) < 0.5f ? stuck + 1 : 0;
        last = position;
        if (stuck > 2 || random.Next(skill == Skill.Wanders ? 8 : 24) == 0) way = Turned(random.NextSingle() * MathF.Tau);
        else if (skill != Skill.Wanders && Wish(own, position) is { } wish) way = wish;
        Steer(way);
    }

    private Vector3? Wish(PlayerHaslow own, Vector3 position)
    {
        if (skill == Skill.Hunts)
        {
            var rivals = host.World.FindAll<PlayerHaslow>().Where(group => group is { IsMine: false, IsDead: false } && Distance(group) < Sight).OrderBy(Distance).ToList();
            if (rivals.Find(group => group.Count > own.Count && Distance(group) < 16) is { } danger) return position - danger.Transform.Position;
            if (rivals.Find(group => group.Count < own.Count && (group.Count > 8 || Distance(group) < 12)) is { } prey) return prey.Transform.Position - position;
        }

        var free = host.World.FindAll<PController>()
            .Where(unit => unit.AI is AI { Neutral: true } && Vector3.Distance(unit.Transform.Position, position) < Sight)
            .MinBy(unit => Vector3.DistanceSquared(unit.Transform.Position, position));
        return free == null ? null : free.Transform.Position - position;

        float Distance(PlayerHaslow group) => Vector3.Distance(group.Transform.Position, position);
    }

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
        foreach (var key in held.Except(keys).ToList()) host.Hand.Release(key);
        foreach (var key in keys.Except(held).ToList()) host.Hand.Hold(key);
        held.Clear();
        held.UnionWith(keys);
    }

    private static Vector3 Turned(float angle) => new(MathF.Sin(angle), 0, MathF.Cos(angle));
}
