using System.Numerics;

namespace Varnok.Engine;

public enum ModelDetail
{
    /// <summary>By how large the body is seen.</summary>
    Automatic,
    Near,
    Far,

    /// <summary>So far away that only the large shapes are seen.</summary>
    Distant,
}

/// <summary>Shows a model where its object stands.</summary>
public sealed class ModelRenderer : StageBody
{
    private readonly List<(string Name, Transform Rider)> _riders = [];

    private WornPose? _worn;
    private Palette? _palette;
    private Palette? _skinPalette;
    private Model? _model;
    private string _skin = "";

    public Model? Model
    {
        get => _model;
        set
        {
            if (_model == value) return;
            _model = value;
            RowVersion = -1;
            Pose = null;
            Skin = _skin;
        }
    }

    /// <summary>Name of a skin from the model's file; empty for its plain look.</summary>
    public string Skin
    {
        get => _skin;
        set
        {
            _skin = value;
            var skin = Model?.Skins.GetValueOrDefault(value);
            if (skin == null && value.Length > 0 && Model != null) Log.Error($"the model {Model} has no skin '{value}'");
            _skinPalette = skin?.Palette;
            SkinParts = skin?.Parts ?? Model?.StandardParts ?? "";
            RowVersion = -1;
        }
    }

    /// <summary>Colours in place of those of the model and its skin.</summary>
    public Palette? Palette
    {
        get => _palette;
        set
        {
            _palette = value;
            RowVersion = -1;
        }
    }

    /// <summary>Names of the optional parts that show, with blanks between them. Null shows those of the skin.</summary>
    public string? Parts { get; set; }

    /// <summary>How fine the mesh is.</summary>
    public ModelDetail Detail { get; set; }

    /// <summary>How the model stands; null is at rest.</summary>
    public Pose? Pose { get; set; }

    /// <summary>
    /// Whoever wears this model, for clothes that are models of their own: each bone goes where the wearer's bone of the same
    /// name is. Both lie in the same place.
    /// </summary>
    public ModelRenderer? Wearer { get; set; }

    internal override Model? Shown => _model;
    internal override ModelDetail ShownDetail => Detail;
    internal override string ShownParts => Parts ?? SkinParts;
    internal override Palette? ShownPalette => _palette == null ? _skinPalette : _skinPalette == null ? _palette : new Palette([.. _skinPalette.Colors, .. _palette.Colors]);
    internal override Pose? ShownPose => Wearer == null ? Pose : (_worn ??= new WornPose()).On(Wearer.Pose, _model!.Skeleton);

    /// <summary>True if something rides on a bone, which matters also where no camera looks.</summary>
    internal bool IsRidden => _riders.Count > 0;

    private string SkinParts { get; set; } = "";

    /// <summary>
    /// An object that rides on a bone or a socket: what is put below it is held or worn. The same one for each call; null if
    /// the model has no such place.
    /// </summary>
    public Transform? Bone(string name)
    {
        foreach (var (known, rider) in _riders)
            if (known == name && !rider.Object.IsDestroyed) return rider;
        if (Model?.Skeleton.Has(name) != true) return null;
        var made = new SceneObject(name, Object).Transform;
        Carry(name, made);
        return made;
    }

    /// <summary>Lets an object that lies directly below this one ride on a bone or socket.</summary>
    internal void Carry(string name, Transform rider)
    {
        _riders.Add((name, rider));
        if (IsActive && _riders.Count == 1) World.Stage.AddCarrier(this);
        Follow();
    }

    /// <summary>Carries along what rides on bones. It happens in each frame by itself, after the animation.</summary>
    public void Follow()
    {
        if (Model is not { } model) return;
        for (var i = _riders.Count - 1; i >= 0; i--)
        {
            var (name, rider) = _riders[i];
            if (rider.Object.IsDestroyed) _riders.RemoveAt(i);
            else (rider.LocalPosition, rider.LocalRotation) = PlaceOf(model.Skeleton, name);
        }
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        if (_riders.Count > 0) World.Stage.AddCarrier(this);
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        World.Stage.RemoveCarrier(this);
    }

    private (Vector3 Place, Quaternion Turn) PlaceOf(Skeleton skeleton, string name)
    {
        var pose = ShownPose;
        if (skeleton.FindSocket(name) is >= 0 and var socket)
        {
            ref readonly var at = ref skeleton.Sockets[socket];
            return pose?.At(at) ?? (at.Place, at.Turn);
        }

        return skeleton.Find(name) is >= 0 and var bone ? pose == null ? (skeleton.Bones[bone].Place, Quaternion.Identity) : (pose.Places[bone], pose.Turns[bone]) : (Vector3.Zero, Quaternion.Identity);
    }
}
