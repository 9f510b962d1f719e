/*
 * Fills a grid of town blocks with walkers and cars and sends each around one block for ever. A
 * mover stores only how far it has come along its square; Move advances that distance, and Around
 * turns it into a place and a direction. OnFrame first brings the numbers up to what is asked for
 * and then moves everybody, so newcomers stand on their way in the same frame.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>People who stroll around the blocks of a town, and cars that drive around them.</summary>
public sealed class TownLife : Component
{
    private const int AtOnce = 50;
    private const float PeopleFrom = 19.3f;
    private const float PeopleTo = 20.4f;
    private const float CarLane = 25;
    private const float WheelRadius = 0.36f;

    private static readonly string[] Cars = ["cars/car", "cars/van", "cars/car", "cars/pickup", "cars/racer", "cars/car", "cars/bus", "cars/truck"];

    /// <summary>
    /// Half is half the side of the square, so a round counts as 8 times Half. A negative speed
    /// goes round the other way, and only cars have a pose for wheels.
    /// </summary>
    private sealed record Mover(Transform Place, Vector3 Middle, float Half, float Speed, float Corner, Pose? Wheels)
    {
        /// <summary>
        /// The way covered on the square, kept from 0 up to one round by Move.
        /// </summary>
        public float At { get; set; }
    }

    private readonly List<Mover> _people = [];
    private readonly List<Mover> _cars = [];

    public int Columns { get; set; } = 6;
    public int Rows { get; set; } = 5;
    public float Pitch { get; set; } = 56;

    public int PeopleCount { get; set; } = 300;
    public int CarCount { get; set; } = 60;

    /// <summary>Everybody is there.</summary>
    public bool IsFull => _people.Count == PeopleCount;

    protected override void OnFrame()
    {
        // People come at most 50 in a frame, which spreads the work: 300 need six frames.
        for (var i = 0; i < AtOnce && _people.Count < PeopleCount; i++) AddPerson();
        while (_people.Count > PeopleCount)
        {
            _people[^1].Place.Object.Destroy();
            _people.RemoveAt(_people.Count - 1);
        }

        while (_cars.Count < CarCount) AddCar();
        foreach (var person in _people) Move(person);
        foreach (var car in _cars) Move(car);
    }

    private void AddPerson()
    {
        var random = World.Random;
        var model = World.Models.Get("people/walker")!;
        var person = new SceneObject("person", Object);
        person.AddComponent<ModelRenderer>(body => (body.Model, body.Skin) = (model, model.Skins.Keys.ElementAt(random.Range(0, model.Skins.Count))));
        // Not everybody has the same walk.
        var pace = random.Range(0.85f, 1.2f);
        person.AddComponent<ClipPlayer>(player => (player.Clips, player.Speed) = ([World.Resources.Load<AnimationClip>("people/walk")!], pace));
        var direction = random.Range(0, 2) == 0 ? 1 : -1;
        // Those who go forwards keep to the outer half of the pavement, 19.85 to 20.4, the others
        // to the inner one, so the two streams do not walk into each other.
        var half = direction > 0 ? random.Range((PeopleFrom + PeopleTo) / 2, PeopleTo) : random.Range(PeopleFrom, (PeopleFrom + PeopleTo) / 2);
        // The same pace drives the clip and the way, so quicker steps also cover more ground.
        _people.Add(new Mover(person.Transform, Block(0.2f), half, direction * pace * 1.5f, 1, null) { At = random.Range(0, half * 8) });
    }

    private void AddCar()
    {
        var random = World.Random;
        var model = World.Models.Get(Cars[_cars.Count % Cars.Length])!;
        var car = new SceneObject("car", Object);
        var wheels = new Pose(model.Skeleton);
        car.AddComponent<ModelRenderer>(body =>
        {
            (body.Model, body.Pose) = (model, wheels);
            // The empty name is one more choice, the model without a skin; with it a model that
            // has no skins still leaves one to pick.
            body.Skin = model.Skins.Keys.Append("").ElementAt(random.Range(0, model.Skins.Count + 1));
        });
        // Two share a lane, half a round apart and equally fast.
        var block = _cars.Count / 2 % (Columns * Rows);
        // The speed depends on the block alone, so two cars in a lane never catch up. Blocks 0 to
        // 4 get 5, 6, 7, 5.5 and 6.5.
        var speed = 5 + (block * 7 % 5 * 0.5f);
        // Half a round is 4 times 25 = 100. The cars of block 3 start at 39 and 139; a start
        // beyond one round is wrapped by the first Move.
        _cars.Add(new Mover(car.Transform, Block(block, 0), CarLane, speed, 4, wheels) { At = (_cars.Count % 2 * CarLane * 4) + (block * 13) });
    }

    private Vector3 Block(float height) => Block(World.Random.Range(0, Columns * Rows), height);

    /// <summary>
    /// Centres the grid on the origin: with six columns and a pitch of 56 the first column lies at
    /// -2.5 * 56 = -140 and the last at 140.
    /// </summary>
    private Vector3 Block(int number, float height) =>
        new((number % Columns - ((Columns - 1) / 2f)) * Pitch, height, (number / Columns - ((Rows - 1) / 2f)) * Pitch);

    private void Move(Mover mover)
    {
        var way = mover.Speed * World.Time.Delta;
        // The remainder keeps the sign of its left side, so a round is added first for those who
        // go backwards: from 1 with a step of -3 and a round of 160 comes 158.
        mover.At = (mover.At + way + (mover.Half * 8)) % (mover.Half * 8);
        var (place, ahead) = Around(mover.At, mover.Half, mover.Corner);
        mover.Place.LocalPosition = mover.Middle + place;
        mover.Place.LocalRotation = Angles.LookAlong(mover.Speed < 0 ? -ahead : ahead);
        if (mover.Wheels is not { } wheels) return;
        // Turns the bones without a parent, except the first. Way divided by radius is the angle
        // in radians, so the wheels roll without slipping.
        for (var i = 0; i < wheels.Bones.Length; i++)
            if (wheels.Skeleton.Bones[i].Parent < 0 && i > 0) wheels.Bones[i].Turn = Quaternion.CreateFromAxisAngle(Vector3.UnitX, mover.At / WheelRadius);
        wheels.Apply();
    }

    /// <summary>Place and direction after a way along a square with round corners, to the right at each.</summary>
    private static (Vector3 Place, Vector3 Ahead) Around(float way, float half, float corner)
    {
        // Sides are counted from 0 to 3, and along runs from -half to half on each. With a half of
        // 25, a way of 60 is side 1 at -15.
        var side = (int)(way / (half * 2));
        var along = way - (side * half * 2) - half;
        var (place, ahead) = (new Vector3(along, 0, half), Vector3.UnitX);
        // How far the way reaches into the bend; zero or less is the straight part. With a half of
        // 25 and a corner of 4 the bend begins 21 from the middle.
        var over = MathF.Abs(along) - (half - corner);
        if (over > 0)
        {
            // Half of the bend belongs to this side, half to the next.
            var (sin, cos) = MathF.SinCos(over / corner * MathF.PI / 4);
            // At the full 4 the angle is 45 degrees and both coordinates are 21 + 4 * 0.71 = 23.8,
            // just where the next side begins after its quarter turn.
            var end = MathF.Sign(along);
            place = new Vector3(end * (half - corner + (corner * sin)), 0, half - corner + (corner * cos));
            ahead = new Vector3(cos, 0, -end * sin);
        }

        // All was reckoned for the side at positive Z; quarter turns about the upright axis carry
        // it to the others.
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, side * MathF.PI / 2);
        return (Vector3.Transform(place, turn), Vector3.Transform(ahead, turn));
    }
}
