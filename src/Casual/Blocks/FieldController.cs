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

    private static readonly Color SeenThrough = new(1, 1, 1, 0.5f);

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
    private readonly Dictionary<int, List<SceneObject>> _blocksByStages = [];
    private bool _transparent = true;

    /// <summary>The layer that can be touched; the lowest is 0.</summary>
    public int Stage { get; private set; }

    /// <summary>All blocks that stand, in the order in which they were put there.</summary>
    public List<SceneObject> Field { get; } = [];

    /// <summary>The field may be made before the profile is loaded, or after.</summary>
    private DataBlocks? DataBlocks => field ??= ExtensionsBase.GetDatas<DataBlocks>(ReferenceType.Blocks);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.Hit when UI?.CurrentPage == Page.Base:
                if (parameters.Get<SceneObject>() is { Tag: "Block" } block) PutIntoPull(block);
                else CreateBlock(parameters.Get<Vector3>());
                break;
            case Message.Movement:
                ChangeLayer(parameters.Int());
                break;
            case Message.Button when UI?.CurrentPage == Page.Base && parameters.Get<ButtonMode>() == ButtonMode.Up:
                if (parameters.Get<ButtonKey>() == ButtonKey.Use) SwitchTransparency();
                if (parameters.Get<ButtonKey>() == ButtonKey.Tab) SwitchGrid();
                break;
        }
    }

    /// <summary>Takes a block away, to be used again.</summary>
    public void PutIntoPull(SceneObject block)
    {
        if (!IsNear(block.Transform.Position.Y)) return;
        if (!_pull.TryGetValue(block.Name, out var pool)) _pull[block.Name] = pool = [];
        pool.Add(block);
        if (takeSound >= 0) Sounds?.Play(takeSound);
        Effects?.Play(takeEffect, block.Transform.Position + new Vector3(size / 2), Quaternion.Identity);
        block.SetActive(false);
        Field.Remove(block);
        Paint(block, Color.White);
        _blocksByStages.GetValueOrDefault(Stage)?.Remove(block);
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
        var block = GetBlock(path);
        block.SetActive(true);
        block.Transform.Position = cell;
        Field.Add(block);
        if (!_blocksByStages.TryGetValue(Stage, out var layer)) _blocksByStages[Stage] = layer = [];
        layer.Add(block);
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
        (block = Field.Find(item => Vector3.Distance(item.Transform.Position, key) < Same)) != null;

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Listen(StaticType.Input);
    }

    private static void Paint(SceneObject block, Color color) => block.GetComponentInChildren<StageBody>(includeInactive: true)?.Color = color;

    private float Snap(float value) => (size * MathF.Truncate(value / size)) - (value < 0 ? 1 : 0);

    private bool IsNear(float height) => MathF.Abs(height - Transform.Position.Y) < 1;

    private void ChangeLayer(int delta)
    {
        Transform.Position += Vector3.UnitY * delta;
        Show(Stage, _transparent ? SeenThrough : Color.White, Aside);
        Stage += delta;
        Show(Stage, Color.White, Touchable);
    }

    /// <summary>Tab has also led the keyboard to the next button, which nobody meant here.</summary>
    private void SwitchGrid()
    {
        plane?.SetActive(!plane.ActiveSelf);
        World.UI.Focus.Set(null);
    }

    private void SwitchTransparency()
    {
        _transparent = !_transparent;
        foreach (var stage in _blocksByStages.Keys)
            if (stage != Stage) Show(stage, _transparent ? SeenThrough : Color.White, Aside);
    }

    /// <summary>Blocks of other layers let taps through: a roof must not close off what is below it.</summary>
    private void Show(int stage, Color color, string layer)
    {
        foreach (var block in _blocksByStages.GetValueOrDefault(stage) ?? [])
        {
            Paint(block, color);
            block.SetLayer(World.Layers.Index(layer));
        }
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
