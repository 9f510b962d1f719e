using System.Numerics;
using Varnok.DROMLET;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>
/// Somebody who drives by looking: holds while nobody will be in the way, and lets go otherwise. The eye is late, and
/// thinks of cars as longer than they are by a margin. Who is clumsy misjudges by a share how fast they are, each second
/// anew.
/// </summary>
internal sealed class Driver(HeadlessHost host, float margin = 0.6f, int lateFrames = 12, float clumsiness = 0, int seed = 3)
{
    private readonly Queue<bool> _decisions = new();

    private readonly Random _luck = new(seed);
    private float _misjudged = 1;

    private World World => host.World;

    /// <summary>A whole ride from the menu, where the press is already the first push.</summary>
    public void Ride()
    {
        host.Hand.Hold(Key.MouseLeft);
        Assert.Equal(Page.GameMode, VelmoreBase.UI!.CurrentPage);
        Assert.True(Drive() is Page.Result or Page.Fail, $"{VelmoreBase.UI.CurrentPage}: stuck on the way");
    }

    /// <summary>Plays the run until another page shows, or something else has happened.</summary>
    public Page Drive(int mostSeconds = 150, Func<bool>? until = null)
    {
        var car = (ExtensionsBase.Instance(StaticType.GameManager) as GameControllerDromlet)!.Vehicle!;
        for (var frame = 0; frame < 60 * mostSeconds && VelmoreBase.UI!.CurrentPage == Page.GameMode && until?.Invoke() != true; frame++)
        {
            if (frame % 60 == 0) _misjudged = 1 + (clumsiness * ((2 * _luck.NextSingle()) - 1));
            _decisions.Enqueue(IsFree(car));
            var hold = _decisions.Count > lateFrames ? _decisions.Dequeue() : _decisions.Peek();
            if (hold) host.Hand.Hold(Key.MouseLeft);
            else host.Hand.Release(Key.MouseLeft);
        }

        host.Hand.Release(Key.MouseLeft);
        _decisions.Clear();
        return VelmoreBase.UI!.CurrentPage;
    }

    /// <summary>Nobody is met in the next two seconds at full speed.</summary>
    private bool IsFree(VehicleDromlet car)
    {
        var others = World.FindAll<VehicleDromlet>().FindAll(other => !other.IsMe && !other.IsCrashed && other.Object.ActiveInHierarchy);
        var place = car.Transform.Position;
        var speed = car.GetComponent<Body>()!.Velocity.Length();
        const float Step = 0.05f;
        for (var time = 0f; time < 2.2f; time += Step)
        {
            speed = MathF.Min(12, speed + (9 * Step));
            place += car.Transform.Forward * speed * Step;
            foreach (var other in others)
            {
                var velocity = other.GetComponent<Body>()!.Velocity * _misjudged;
                var way = place - (other.Transform.Position + (velocity * time));
                var along = MathF.Abs(Vector3.Dot(way, other.Transform.Forward));
                var beside = MathF.Abs(Vector3.Dot(way, Vector3.Cross(other.Transform.Forward, Vector3.UnitY)));
                var across = MathF.Abs(Vector3.Dot(other.Transform.Forward, car.Transform.Forward)) < 0.7f;
                var length = other.Object.GetComponentsInChildren<BoxCollider>().Find(static box => !box.IsTrigger)?.Size.Z ?? 4;
                if (along < (length / 2) + (across ? 0.9f : 2) + margin && beside < 0.9f + (across ? 2 : 0.9f) + (margin / 2)) return false;
            }
        }

        return true;
    }
}
