/*
 * Builds seven copies of one model and turns them together. Show is the centre: it drops the old
 * copies, reads the model again and makes new ones, and start, the buttons for models, the input
 * field and a changed file all lead there. Skins and clips are changed on the copies that stand
 * already. The lists of bodies and renderers are filled in the order of Copies, which the turning
 * in OnFrame relies on.
 */
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>
/// Shows a model from all sides at once, and as it is seen from afar, for whoever writes it: all turn slowly, or as the
/// pointer drags. The buttons walk through models, skins and clips; a file that was saved meanwhile is read anew.
/// </summary>
public sealed class ModelStand : Component
{
    /// <summary>
    /// Degrees per second while nobody drags, so a full round takes 30 seconds.
    /// </summary>
    private const float Turn = 12;

    /// <summary>How each copy stands: its place, how it is turned and tilted, and with which detail it is made.</summary>
    private static readonly (Vector3 Place, float Turn, float Tilt, ModelDetail Detail)[] Copies =
    [
        (new Vector3(-0.48f, 0.05f, 0), 205, 0, ModelDetail.Near),
        (new Vector3(0.92f, 0.55f, 0), 180, 0, ModelDetail.Near),
        (new Vector3(1.8f, 0.55f, 0), 270, 0, ModelDetail.Near),
        (new Vector3(2.68f, 0.55f, 0), 0, 0, ModelDetail.Near),
        (new Vector3(0.92f, -0.42f, 0), 205, 0, ModelDetail.Far),
        (new Vector3(1.8f, -0.42f, 0), 205, -55, ModelDetail.Near),
        (new Vector3(2.68f, -0.42f, 0), 180, -90, ModelDetail.Near),
    ];

    private readonly List<SceneObject> _bodies = [];
    private readonly List<ModelRenderer> _shown = [];
    private List<string> _paths = [];
    private List<string> _clips = [];
    /// <summary>
    /// Index into the clips; -1 stands for no clip, and likewise for the skin below.
    /// </summary>
    private int _clip = -1;
    private int _skin = -1;
    private float _turned;
    private float _pointer;
    /// <summary>
    /// Write time of the file when it was last shown; OnFrame compares it to notice a save.
    /// </summary>
    private DateTime _saved;

    public string Path { get; set; } = "people/walker";
    public InputField? Field { get; set; }
    public Text? Info { get; set; }

    protected override void OnStart()
    {
        _paths = World.Content.List("models", "", ".xml");
        _clips = World.Content.List("clips", "", ".json");
        Field?.Submit += path => Show(path);
        Show(Path);
    }

    public void Next() => Show(Neighbour(_paths, Path, 1));

    public void Previous() => Show(Neighbour(_paths, Path, -1));

    public void NextSkin()
    {
        // All copies show the same model, so the first one speaks for all. Without a model, or
        // with one that has no skins, nothing happens.
        if (_shown.Count == 0 || _shown[0].Model is not { Skins.Count: > 0 } model) return;
        // After the last skin comes -1, the model without a skin: two skins give -1, 0, 1, -1.
        _skin = _skin + 1 >= model.Skins.Count ? -1 : _skin + 1;
        foreach (var shown in _shown) shown.Skin = _skin < 0 ? "" : model.Skins.Keys.ElementAt(_skin);
        ShowInfo();
    }

    public void NextClip()
    {
        if (_clips.Count == 0) return;
        _clip = _clip + 1 >= _clips.Count ? -1 : _clip + 1;
        foreach (var shown in _shown)
        {
            // The old player goes first and the pose is cleared, so that a copy does not stay in
            // the last pose of the former clip.
            shown.GetComponent<ClipPlayer>()?.DestroyComponent();
            shown.Pose = null;
            if (_clip >= 0 && World.Resources.Load<AnimationClip>(_clips[_clip]) is { } clip) shown.Object.AddComponent<ClipPlayer>(player => player.Clips = [clip]);
        }

        ShowInfo();
    }

    protected override void OnFrame()
    {
        // The disk is asked only at every 30th frame. A file that is missing gives the default
        // time again and again, and so causes no reload by itself.
        if (World.Time.Frame % 30 == 0 && FileTime() != _saved) Show(Path);
        var pointer = World.Input.PointerPosition.X;
        // A drag counts only where no element of the interface lies under the pointer. 100 pixels
        // to the right turn the copies back by 50 degrees.
        _turned += World.Input.Touches.Count > 0 && World.UI.Hit(World.Input.PointerPosition) == null ? (_pointer - pointer) * 0.5f : World.Time.Delta * Turn;
        // Kept in every frame, dragging or not, so that a drag starts from the place where the
        // pointer was one frame ago.
        _pointer = pointer;
        // The right factor acts first: a copy turns about its own upright axis and is tilted
        // afterwards, so a tilted copy keeps its tilt towards the viewer.
        for (var i = 0; i < _bodies.Count; i++)
            _bodies[i].Transform.LocalRotation = Angles.FromEuler(new Vector3(Copies[i].Tilt, 0, 0)) * Angles.FromEuler(new Vector3(0, Copies[i].Turn + _turned, 0));
    }

    private void Show(string path)
    {
        foreach (var body in _bodies) body.Destroy();
        _bodies.Clear();
        _shown.Clear();
        Path = path;
        _skin = _clip = -1;
        // FileTime reads Path, so Path must be set before. The time is taken before the model is
        // loaded: a save in between is then noticed at the next look.
        _saved = FileTime();
        // Without this, Get could hand out the model as it was before the save.
        World.Models.Forget();
        if (World.Models.Get(path) is { } model)
        {
            var size = model.High - model.Low;
            // The larger of the height and the diagonal of the base, so the size also fits while
            // the model turns. A base of 3 by 4 with a height of 2 gives 5, and a small copy the
            // scale 0.8 / 5 = 0.16.
            var across = MathF.Max(size.Y, MathF.Sqrt((size.X * size.X) + (size.Z * size.Z)));
            foreach (var (place, _, _, detail) in Copies)
            {
                var scale = (place.X < 0 ? 1.7f : 0.8f) / across;
                var body = new SceneObject("body", Object);
                body.Transform.LocalPosition = place;
                body.Transform.LocalScale = new Vector3(scale);
                var shown = new SceneObject("model", body);
                // Moves the middle of the model's bounds to the origin of the body, which is what
                // turns; otherwise a model with its origin at the feet would swing when tilted.
                shown.Transform.LocalPosition = -(model.Low + model.High) / 2;
                _bodies.Add(body);
                _shown.Add(shown.AddComponent<ModelRenderer>(renderer => (renderer.Model, renderer.Detail) = (model, detail)));
            }
        }

        ShowInfo();
    }

    private void ShowInfo()
    {
        Field?.Value = Path;
        if (Info == null) return;
        var model = _shown.Count > 0 ? _shown[0].Model : null;
        if (model == null)
        {
            Info.Value = "The log says what is wrong with the file.";
            return;
        }

        var parts = _skin < 0 ? model.StandardParts : model.Skins.Values.ElementAt(_skin).Parts;
        var size = model.High - model.Low;
        var text = string.Create(CultureInfo.InvariantCulture, $"{model.Mesh(parts, ModelDetail.Near).Triangles} triangles, {model.Mesh(parts, ModelDetail.Far).Triangles} from afar, {model.Mesh(parts, ModelDetail.Distant).Triangles} in the distance. {size.X:0.0} wide, {size.Y:0.0} high, {size.Z:0.0} long.");
        if (_skin >= 0) text += $" Skin: {model.Skins.Keys.ElementAt(_skin)}.";
        if (_clip >= 0) text += $" Clip: {_clips[_clip]}.";
        Info.Value = text;
    }

    private DateTime FileTime() => World.Content.Find("models", Path, ".xml") is { } file ? File.GetLastWriteTimeUtc(file) : default;

    /// <summary>
    /// Adding the count keeps the index from going below zero: one back from the first of three is
    /// (0 - 1 + 3) % 3 = 2. With an empty list the path stays.
    /// </summary>
    private static string Neighbour(List<string> all, string path, int by) =>
        all.Count == 0 ? path : all[(all.IndexOf(path) + by + all.Count) % all.Count];
}
