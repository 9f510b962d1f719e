using System.Numerics;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>
/// A field on which the player builds with blocks, layer by layer. A tap puts a block down or takes one away; only those
/// of the present layer can be touched, the others are seen through.
/// </summary>
public class FieldController : StaticBehaviour
{
    private const string Touchable = "Default";
    private const string Aside = "Aside";
    private const float Same = 0.1f;
    private const float SnapTime = 0.28f;
    private const float SeenThrough = 0.5f;

    /// <summary>The number of a side is its bit in the name of a joined shape.</summary>
    private static readonly Vector3[] Sides = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ];

    private static readonly string[] Joints = [.. Enumerable.Range(0, 16).Select(static sides => $"joined{sides}")];

    public float size = 1;

    /// <summary>The visible grid.</summary>
    public SceneObject? plane;

    [ContentKey("sound")]
    public int putSound = -1;

    [ContentKey("sound")]
    public int takeSound = -1;

    [EffectSelector]
    public int takeEffect = -1;

    private readonly Dictionary<string, List<SceneObject>> _pull = [];
    private readonly Dictionary<(int, int, int), SceneObject> _cells = [];

    /// <summary>The layer that can be touched; the lowest is 0.</summary>
    public int Stage { get; private set; }

    /// <summary>Blocks of other layers don't hide the present one.</summary>
    public bool IsSeenThrough { get; private set; } = true;

    /// <summary>All blocks that stand, in the order in which they were put there.</summary>
    public List<SceneObject> Field { get; } = [];

    /// <summary>The field may be made before the profile is loaded, or after.</summary>
    private DataBlocks? DataBlocks => field ??= GetDatas<DataBlocks>(ReferenceType.Blocks);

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
                else CreateBlock(parameters.Get<Vector3>());
                break;
            case Message.Movement:
                ChangeLayer(parameters.Int());
                break;
            case Message.Button when UI?.CurrentPage == Page.Base && parameters.Get<ButtonMode>() == ButtonMode.Up:
                if (parameters.Get<ButtonKey>() == ButtonKey.Use) SeeThrough(!IsSeenThrough);
                if (parameters.Get<ButtonKey>() == ButtonKey.Tab) SwitchGrid();
                break;
        }
    }

    /// <summary>Takes a block of the present layer away, to be used again.</summary>
    public void PutIntoPull(SceneObject block)
    {
        if (!IsNear(block.Transform.Position.Y)) return;
        if (!_pull.TryGetValue(block.Name, out var pool)) _pull[block.Name] = pool = [];
        pool.Add(block);
        if (takeSound >= 0) Sounds?.Play(takeSound);
        Effects?.Play(takeEffect, block.Transform.Position + new Vector3(size / 2), Quaternion.Identity);
        block.SetActive(false);
        Field.Remove(block);
        _cells.Remove(Cell(block.Transform.Position));
        DataBlocks?.Take(block.Name, block.Transform.Position);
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

        if (DataBlocks?.Current?.prefab is not { Length: > 0 } path) return;
        var block = Put(path, cell);
        DataBlocks.Put(path, cell);
        DressAround(cell);
        Settle(block);
    }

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
        if (Field.Count > 0) SeeThrough(false);
    }

    private float Snap(float value) => (size * MathF.Truncate(value / size)) - (value < 0 ? 1 : 0);

    private bool IsNear(float height) => MathF.Abs(height - Transform.Position.Y) < 1;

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

    private void SeeThrough(bool value)
    {
        IsSeenThrough = value;
        Dress();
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
    /// Blocks of other layers let taps through: a roof must not close off what is below it. A model with joined shapes grows
    /// together with its own kind.
    /// </summary>
    private void Dress(SceneObject block)
    {
        var isPresent = IsNear(block.Transform.Position.Y);
        block.SetLayer(World.Layers.Index(isPresent ? Touchable : Aside));
        if (block.GetComponentInChildren<ModelRenderer>(includeInactive: true) is not { } body) return;
        body.Color = Color.White with { A = isPresent || !IsSeenThrough ? 1 : SeenThrough };
        if (body.Model?.Parts.Contains(Joints[0]) != true) return;
        var joint = 0;
        for (var side = 0; side < Sides.Length; side++)
            if (TryGetValue(block.Transform.Position + (Sides[side] * size), out var neighbour) && neighbour.Name == block.Name) joint |= 1 << side;
        body.Parts = Joints[joint];
    }

    /// <summary>The block drops the last bit, gets flat and springs back.</summary>
    private void Settle(SceneObject block)
    {
        if (putSound >= 0) Sounds?.Play(putSound);
        if (block.Find("look")?.Transform is not { } look) return;
        World.Tweens.KillAll(look.Object);
        look.LocalScale = new Vector3(1.22f, 0.55f, 1.22f);
        World.Tweens.Scale(look, Vector3.One, SnapTime).Ease = Easing.OutBack;
    }
}
