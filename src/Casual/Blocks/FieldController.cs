using System.Numerics;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>
/// A field on which the player builds with blocks, layer by layer. A tap puts a block down or takes one away; only those
/// of the present layer can be touched, the others are seen through.
/// </summary>
public class FieldController : StaticBehaviour
{
    internal const string Touchable = "Default";
    internal const string Aside = "Aside";
    private const float Same = 0.1f;
    private const float SnapTime = 0.28f;

    private const float SeenThrough = 0.5f;
    internal const string Kinds = "Prefabs/Blocks/";
    internal const string Lamp = Kinds + "lamp";
    internal const string Glass = Kinds + "glass";

    /// <summary>What stands beside a lamp.</summary>
    private static readonly Color Lit = new(1.18f, 1.1f, 0.88f);

    /// <summary>A window behind which somebody has put the light on.</summary>
    private static readonly Color Shining = new(3, 0.95f, 0.35f);

    /// <summary>The number of a side is its bit in the name of a joined shape.</summary>
    private static readonly Vector3[] Sides = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ, Vector3.UnitY, -Vector3.UnitY];

    private static readonly string[] Joints = [.. Enumerable.Range(0, 16).Select(static sides => $"joined{sides}")];

    public float size = 1;

    /// <summary>The visible grid.</summary>
    public SceneObject? plane;

    /// <summary>Who says which kind a plan wants in a cell.</summary>
    public PlanGuide? guide;

    [ContentKey("sound")]
    public int putSound = -1;

    [ContentKey("sound")]
    public int takeSound = -1;

    [EffectSelector]
    public int takeEffect = -1;

    private readonly Dictionary<string, List<SceneObject>> _pull = [];
    private readonly Dictionary<(int, int, int), SceneObject> _cells = [];
    private bool _transparent = true;
    private double _heardAt = -1;

    /// <summary>What was taken away last. Whoever taps there again at once, with the same kind in hand, wants it back.</summary>
    private (Vector3 Cell, string Path, ReferenceBlock? Chosen)? _taken;

    /// <summary>The layer that can be touched; the lowest is 0.</summary>
    public int Stage { get; private set; }

    /// <summary>Blocks of other layers don't hide the present one.</summary>
    public bool IsSeenThrough
    {
        get => _transparent;
        set
        {
            _transparent = value;
            Dress();
        }
    }

    /// <summary>All blocks that stand, in the order in which they were put there.</summary>
    public List<SceneObject> Field { get; } = [];

    /// <summary>What stands in each cell.</summary>
    internal IReadOnlyDictionary<(int X, int Y, int Z), SceneObject> Cells => _cells;

    /// <summary>The field may be made before the profile is loaded, or after.</summary>
    private DataBlocks? DataBlocks => field ??= ExtensionsBase.GetDatas<DataBlocks>(ReferenceType.Blocks);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.ProfileLoaded:
                Restore();
                break;
            case Message.Hit when UI?.CurrentPage == Page.Base:
                if (parameters.Get<SceneObject>() is { Tag: "Block" } block) PutIntoPull(block);
                else CreateBlock(Meant(parameters.Get<SceneObject>(), parameters.Get<Vector3>()));
                break;
            case Message.Movement:
                ChangeLayer(parameters.Int());
                break;
            case Message.Button when UI?.CurrentPage == Page.Base && parameters.Get<ButtonMode>() == ButtonMode.Up:
                if (parameters.Get<ButtonKey>() == ButtonKey.Use) IsSeenThrough = !IsSeenThrough;
                if (parameters.Get<ButtonKey>() == ButtonKey.Tab) SwitchGrid();
                break;
        }
    }

    /// <summary>Takes a block of the present layer away, to be used again.</summary>
    public void PutIntoPull(SceneObject block)
    {
        if (IsNear(block.Transform.Position.Y)) Take(block);
    }

    /// <summary>Takes a block of any layer away.</summary>
    public void Take(SceneObject block)
    {
        if (!_pull.TryGetValue(block.Name, out var pool)) _pull[block.Name] = pool = [];
        pool.Add(block);
        Sound(takeSound);
        Effects?.Play(takeEffect, block.Transform.Position + new Vector3(size / 2), Quaternion.Identity);
        block.SetActive(false);
        Field.Remove(block);
        _cells.Remove(Cell(block.Transform.Position));
        DataBlocks?.Take(block.Name, block.Transform.Position);
        _taken = (block.Transform.Position, block.Name, DataBlocks?.Current);
        DressAround(block.Transform.Position);
    }

    /// <summary>Puts a block of the chosen kind into the cell of a point, or takes away the one that stands there.</summary>
    public void CreateBlock(Vector3 point)
    {
        if (!IsNear(point.Y)) return;
        // The layer's height counts: a ray ends a hair above or below it.
        var cell = GetPosition(point) with { Y = Transform.Position.Y };
        if (TryGetValue(cell, out var standing))
        {
            PutIntoPull(standing);
            return;
        }

        if (DataBlocks?.Current is not { prefab.Length: > 0 } kind) return;
        var path = _taken is { } taken && taken.Cell == cell && taken.Chosen == kind ? taken.Path : kind.prefab;
        Settle(Build((guide.Exists() ? guide!.Needs(cell) : null) ?? path, cell));
    }

    /// <summary>Puts a block of a kind into a free cell.</summary>
    public SceneObject Build(string path, Vector3 cell)
    {
        var block = Put(path, cell);
        DataBlocks?.Put(path, cell);
        DressAround(cell);
        return block;
    }

    /// <summary>From dusk (1) to day (0) light shines in all windows.</summary>
    public void LightWindows(float strength)
    {
        foreach (var block in Field)
            if (block.Name == Glass && IsWindow(block.Transform.Position) && Body(block) is { } window) window.Color = Color.Lerp(Color.White, Shining, strength).WithAlpha(window.Color.A);
    }

    /// <summary>Whoever points at a block, also a pale one, means its cell, not the ground behind it.</summary>
    public Vector3 Meant(SceneObject? target, Vector3 point) =>
        target is { Tag: "Block" } or { Name: PlanGuide.Pale } ? target.Transform.Position + new Vector3(size / 2, 0, size / 2) : point;

    public Vector3 GetPosition(Vector3 point) => new(Snap(point.X), size * MathF.Truncate(point.Y / size), Snap(point.Z));

    public SceneObject GetBlock(string path)
    {
        if (_pull.TryGetValue(path, out var pool) && pool.Count > 0)
        {
            var used = pool[0];
            pool.RemoveAt(0);
            return used;
        }

        var block = World.Templates.Create(path);
        block.Name = path;
        return block;
    }

    public bool TryGetValue(Vector3 key, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out SceneObject? block) =>
        _cells.TryGetValue(Cell(key), out block) && Vector3.Distance(block.Transform.Position, key) < Same;

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Listen(StaticType.Input);
        Restore();
    }

    private (int X, int Y, int Z) Cell(Vector3 place) => ((int)MathF.Round(place.X / size), (int)MathF.Round(place.Y / size), (int)MathF.Round(place.Z / size));

    private SceneObject Put(string path, Vector3 cell)
    {
        var block = GetBlock(path);
        block.SetActive(true);
        block.Transform.Position = cell;
        Field.Add(block);
        _cells[Cell(cell)] = block;
        return block;
    }

    /// <summary>Puts back what the player has built.</summary>
    private void Restore()
    {
        foreach (var kind in DataBlocks?.All ?? [])
        {
            if (kind.Reference is not { } row) continue;
            foreach (var cell in kind.Cells)
                if (!TryGetValue(cell, out _)) Put(row.prefab, cell);
        }

        // What stands already is seen whole until the player looks through it.
        if (Field.Count > 0) IsSeenThrough = false;
    }

    private float Snap(float value) => (size * MathF.Truncate(value / size)) - (value < 0 ? 1 : 0);

    private static ModelRenderer? Body(SceneObject block) => block.GetComponentInChildren<ModelRenderer>(includeInactive: true);

    private bool IsNear(float height) => MathF.Abs(height - Transform.Position.Y) < 1;

    /// <summary>Glass with nothing above it is a pond, and so is glass that lies in both directions beside more of it.</summary>
    private bool IsWindow(Vector3 cell)
    {
        return TryGetValue(cell + (Vector3.UnitY * size), out _) && !((IsGlass(Sides[0]) || IsGlass(Sides[1])) && (IsGlass(Sides[2]) || IsGlass(Sides[3])));

        bool IsGlass(Vector3 side) => TryGetValue(cell + (side * size), out var block) && block.Name == Glass;
    }

    /// <summary>Many blocks that are laid at once sound like one.</summary>
    private void Sound(int id)
    {
        if (id < 0 || _heardAt == World.Time.Now) return;
        _heardAt = World.Time.Now;
        Sounds?.Play(id);
    }

    private void ChangeLayer(int delta)
    {
        Transform.Position += Vector3.UnitY * delta;
        Stage += delta;
        Dress();
    }

    /// <summary>Tab has also led the keyboard to the next button, which nobody meant here.</summary>
    private void SwitchGrid()
    {
        plane?.SetActive(!plane.ActiveSelf);
        World.UI.Focus.Set(null);
    }

    private void Dress()
    {
        foreach (var block in Field) Dress(block);
    }

    /// <summary>The looks of a block and its neighbours depend on each other.</summary>
    private void DressAround(Vector3 cell)
    {
        if (TryGetValue(cell, out var block)) Dress(block);
        foreach (var side in Sides)
            if (TryGetValue(cell + (side * size), out var neighbour)) Dress(neighbour);
    }

    /// <summary>
    /// Blocks of other layers let taps through: a roof must not close off what is below it. Lamps light up their neighbours,
    /// and a model with joined shapes grows together with its own kind.
    /// </summary>
    private void Dress(SceneObject block)
    {
        var isPresent = IsNear(block.Transform.Position.Y);
        block.SetLayer(World.Layers.Index(isPresent ? Touchable : Aside));
        if (Body(block) is not { } body) return;
        var (isLit, joint) = (false, 0);
        for (var side = 0; side < Sides.Length; side++)
        {
            if (!TryGetValue(block.Transform.Position + (Sides[side] * size), out var neighbour)) continue;
            isLit |= neighbour.Name == Lamp && block.Name != Lamp;
            if (neighbour.Name == block.Name) joint |= 1 << side;
        }

        body.Color = (isLit ? Lit : Color.White) with { A = isPresent || !_transparent ? 1 : SeenThrough };
        Join(body, joint);
    }

    /// <summary>Gives a model that grows together with its kind the shape for these sides.</summary>
    internal static void Join(ModelRenderer body, int sides)
    {
        if (body.Model?.Parts.Contains(Joints[0]) == true) body.Parts = Joints[sides % Joints.Length];
    }

    /// <summary>The block drops the last bit, gets flat and springs back.</summary>
    private void Settle(SceneObject block)
    {
        Sound(putSound);
        if (block.Find("look")?.Transform is not { } look) return;
        World.Tweens.KillAll(look.Object);
        look.LocalScale = new Vector3(1.22f, 0.55f, 1.22f);
        World.Tweens.Scale(look, Vector3.One, SnapTime).Ease = Easing.OutBack;
    }
}
