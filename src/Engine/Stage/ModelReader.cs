/*
 * Turns a model's XML file into a Model, or throws one ContentException with the faults it
 * gathered. Read loads the file, takes its colours, walks the elements and reads the skins last,
 * since they are checked against the colours and shapes found. The walk goes from ReadInside
 * through ReadElement to Make and back, while a Frame carries place, bone and look downwards.
 * Shapes, bones, sockets and colours pile up in lists that are never emptied, so a reader serves
 * for one call of Read. Faults do not stop the walk: a substitute value is taken and reading goes
 * on.
 */
using System.Globalization;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace Varnok.Engine;

/// <summary>Reads a model's file: bones one inside the other, and the shapes on them. All faults of a file are reported.</summary>
internal sealed class ModelReader(World world)
{
    /// <summary>What an element hands down to those inside it.</summary>
    private readonly record struct Frame(Matrix4x4 Place, int Bone, string Color, string Part, bool OnlyNear, float Glow, bool IsMirrored);

    private readonly List<ContentError> _errors = [];
    private readonly List<ModelShape> _shapes = [];
    /// <summary>
    /// A bone's index here is what shapes, sockets and child bones refer to, so the order must not
    /// change. A parent stands before its children.
    /// </summary>
    private readonly List<Bone> _bones = [];
    private readonly List<Socket> _sockets = [];
    /// <summary>
    /// Shapes keep an index into this list, so colours are only ever added at the end.
    /// </summary>
    private readonly List<KeyValuePair<string, Color>> _colors = [];
    /// <summary>
    /// Paths of the models being read, the outermost first, by which a model that uses itself is
    /// found.
    /// </summary>
    private readonly List<string> _using = [];
    /// <summary>
    /// The name that reported faults carry; it changes while a used model is read.
    /// </summary>
    private string _file = "";

    public Model Read(string path, string file)
    {
        var parts = "";
        var skins = new Dictionary<string, ModelSkin>();
        if (Load(path, file) is { } xml)
        {
            parts = (string?)xml.Attribute("parts") ?? "";
            ReadColors(xml);
            var skinned = xml.Elements("Skin").ToList();
            ReadInside(xml, new Frame(Matrix4x4.Identity, -1, "", "", false, 0, false));
            foreach (var skin in skinned) ReadSkin(skin, parts, skins);
        }

        // Shapes outside any bone are put on bone 0, so there must be one.
        if (_bones.Count == 0) _bones.Add(new Bone("body", -1, Vector3.Zero));
        foreach (var part in parts.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            if (!_shapes.Exists(shape => shape.Part == part)) _errors.Add(new ContentError(_file, 1, $"there is no part '{part}'"));
        if (_bones.Count > Skeleton.MostBones) _errors.Add(new ContentError(_file, 1, $"a model has at most {Skeleton.MostBones} bones"));
        // Repeated and mirrored elements read their content once per copy, so the same fault can
        // be listed several times.
        if (_errors.Count > 0) throw new ContentException([.. _errors.Distinct()]);
        return new Model(path, new Skeleton(_bones, _sockets), _shapes, [.. _colors], parts, skins);
    }

    private XElement? Load(string path, string file)
    {
        // Set before loading, so that a fault in the XML itself already names this file.
        _file = world.Content.Shown(file);
        try
        {
            // Without SetLineInfo the elements would not know their lines, which Report needs.
            var xml = XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
            _using.Add(path);
            if (xml.Name.LocalName == "Model") return xml;
            Report(xml, "a model starts with <Model>");
        }
        catch (XmlException fault)
        {
            _errors.Add(new ContentError(_file, fault.LineNumber, fault.Message));
        }

        return null;
    }

    private void ReadColors(XElement xml)
    {
        foreach (var element in xml.Elements("Colors"))
        {
            foreach (var attribute in element.Attributes())
            {
                var name = attribute.Name.LocalName;
                // The first to name a colour wins. The outer model's colours are read before those
                // of the models it uses, so if it says body is red and a used model says blue, the
                // shapes of both are red.
                if (_colors.Exists(known => known.Key == name)) continue;
                if (!TextValues.TryRead(world, typeof(Color), attribute.Value, out var color)) Report(attribute, $"'{attribute.Value}' is no colour");
                else _colors.Add(new(name, (Color)color!));
            }
        }

        if (_colors.Count > Model.MostColors) Report(xml, $"a model has at most {Model.MostColors} colours");
    }

    private void ReadSkin(XElement xml, string standardParts, Dictionary<string, ModelSkin> skins)
    {
        var colors = new List<KeyValuePair<string, Color>>();
        foreach (var attribute in xml.Attributes())
        {
            var name = attribute.Name.LocalName;
            // Any other attribute of a skin is the name of a colour to replace.
            if (name is "name" or "parts") continue;
            if (!_colors.Exists(known => known.Key == name)) Report(attribute, $"the model has no colour '{name}'");
            else if (!TextValues.TryRead(world, typeof(Color), attribute.Value, out var color)) Report(attribute, $"'{attribute.Value}' is no colour");
            else colors.Add(new(name, (Color)color!));
        }

        // A skin without the attribute keeps the model's standard parts; an empty one shows no
        // optional parts.
        var parts = (string?)xml.Attribute("parts") ?? standardParts;
        foreach (var part in parts.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            if (!_shapes.Exists(shape => shape.Part == part)) Report(xml, $"there is no part '{part}'");
        if ((string?)xml.Attribute("name") is not { Length: > 0 } skin) Report(xml, "a skin needs a name");
        else if (!skins.TryAdd(skin, new ModelSkin(new Palette(colors), parts))) Report(xml, $"there are two skins '{skin}'");
    }

    private void ReadInside(XElement xml, in Frame frame)
    {
        foreach (var element in xml.Elements()) ReadElement(element, frame);
        foreach (var node in xml.Nodes())
            if (node is XText text && !string.IsNullOrWhiteSpace(text.Value)) Report(text, $"'{text.Value.Trim()}' has no meaning here");
    }

    private void ReadElement(XElement xml, in Frame above)
    {
        var kind = xml.Name.LocalName;
        // Both are read from the root by methods of their own. Those of a used model come by here
        // too, and its skins are thus left out.
        if (kind is "Colors" or "Skin") return;
        var values = new Attributes(this, xml);
        var at = values.Three("at", Vector3.Zero);
        // The order counts: the element is scaled and turned about its own origin first and then
        // moved, so its scale and turn do not alter "at".
        var place = Matrix4x4.CreateScale(values.Scale()) * Matrix4x4.CreateFromQuaternion(Angles.FromEuler(values.Three("turn", Vector3.Zero))) * Matrix4x4.CreateTranslation(at);
        // What the element does not say comes from above, but an empty part makes it show always
        // again. The flag near is asked before the inherited value, as otherwise it could stay
        // unread and be reported as unknown; near="false" does not undo what is set above.
        var frame = above with
        {
            Color = values.Text("color", above.Color),
            Part = values.Text("part", above.Part),
            OnlyNear = values.Flag("near") || above.OnlyNear,
            Glow = values.Number("glow", above.Glow),
        };
        // The step is applied after the element's own place, so it runs along the axes of what
        // surrounds it. A step of 2 along X with repeat 3 gives shifts of -2, 0 and 2, with repeat
        // 2 of -1 and 1.
        var step = values.Three("step", Vector3.Zero);
        var count = (int)values.Number("repeat", 1);
        var mirrored = values.Flag("mirror");
        if (count is < 1 or > 100) Report(xml, "repeat needs a number from 1 to 100");
        for (var i = 0; i < Math.Min(count, 100); i++)
        {
            // Repetitions stand around their middle.
            var shift = Matrix4x4.CreateTranslation(step * (i - ((count - 1) / 2f)));
            Make(kind, xml, values, frame with { Place = place * shift * above.Place });
            if (!mirrored) continue;
            // The copy is flipped across the surrounding X axis: what stands at x = 0.5 gets a
            // twin at -0.5. A mirror within a mirrored copy leads back to the first side, so the
            // mark is toggled rather than set.
            var other = Matrix4x4.CreateScale(-1, 1, 1);
            Make(kind, xml, values, frame with { Place = place * shift * other * above.Place, IsMirrored = !above.IsMirrored });
        }

        // Must follow Make, which reads the attributes that belong to the kind of element.
        values.ReportUnread();
    }

    private void Make(string kind, XElement xml, Attributes values, in Frame frame)
    {
        switch (kind)
        {
            case "Group":
                // Groups and bones return here because they may hold elements; the other kinds go
                // on to the check below the switch.
                ReadInside(xml, frame);
                return;
            case "Bone":
                ReadBone(xml, values, frame);
                return;
            case "Socket":
                // A place that cannot be split into scale, turn and position gets no turn.
                if (!Matrix4x4.Decompose(frame.Place, out _, out var turn, out var at)) turn = Quaternion.Identity;
                _sockets.Add(new Socket(Named(values, frame), Math.Max(0, frame.Bone), at, turn));
                break;
            case "Use":
                ReadUse(xml, values, frame);
                break;
            default:
                if (ReadShape(kind, values) is not { } shape) Report(xml, $"<{kind}> is no shape: write Box, Ball, Limb, Turned or Slab, or Bone, Socket, Group or Use");
                else _shapes.Add(shape with { Place = frame.Place, Bone = Math.Max(0, frame.Bone), Color = ColorOf(xml, frame.Color), Part = frame.Part, OnlyNear = frame.OnlyNear, Glow = Math.Clamp(frame.Glow, 0, 1) });
                break;
        }

        foreach (var element in xml.Elements()) Report(element, $"nothing stands inside <{kind}>");
    }

    /// <summary>
    /// Each kind asks only for its own attributes, so one meant for another kind, such as "soft" on
    /// a Ball, is later reported as unread. A Limb without "end" is equally thick at both ends.
    /// </summary>
    private static ModelShape? ReadShape(string kind, Attributes values) => kind switch
    {
        "Box" => new BoxShape(values.Three("size", Vector3.One), values.Number("soft", 0.04f), values.Two("top", Vector2.One), values.Two("shift", Vector2.Zero)),
        "Ball" => new BallShape(values.Three("size", Vector3.One), values.Number("from", 0), values.Number("to", 1)),
        "Limb" => new LimbShape(values.Three("to", Vector3.UnitY), values.Number("radius", 0.1f), values.Number("end", values.Number("radius", 0.1f))),
        "Turned" => new TurnedShape(values.Points("profile", 2), (int)values.Number("sides", 0)),
        "Slab" => new SlabShape(values.Points("outline", 3), values.Number("depth", 0.1f), values.Number("soft", 0)),
        _ => null,
    };

    private void ReadBone(XElement xml, Attributes values, in Frame frame)
    {
        var name = Named(values, frame);
        // A repeated bone clashes here with its own copy, and so does a mirrored one whose name
        // starts with neither left nor right.
        if (_bones.Exists(bone => bone.Name == name)) Report(xml, $"there are two bones '{name}'");
        // Earlier shapes were put on bone 0, which this first bone would now become, and they
        // would move with it.
        if (_bones.Count == 0 && _shapes.Count > 0) Report(xml, "shapes without a bone cannot stand beside bones");
        // Only the position is kept, already in the model's space; the bone's turn and scale reach
        // its shapes through their own places.
        _bones.Add(new Bone(name, frame.Bone, frame.Place.Translation));
        // The index is right only directly after the bone was added, before those inside it
        // follow.
        ReadInside(xml, frame with { Bone = _bones.Count - 1 });
    }

    /// <summary>What is mirrored is on the other side, so its name says so.</summary>
    private static string Named(Attributes values, in Frame frame)
    {
        var name = values.Text("name", "");
        if (!frame.IsMirrored) return name;
        // leftArm becomes rightArm and rightArm becomes leftArm, while Left with a capital stays
        // as it is.
        return name.StartsWith("left", StringComparison.Ordinal) ? $"right{name[4..]}" : name.StartsWith("right", StringComparison.Ordinal) ? $"left{name[5..]}" : name;
    }

    private void ReadUse(XElement xml, Attributes values, in Frame frame)
    {
        var path = values.Text("model", "");
        if (world.Content.Find(Models.Folder, path, ".xml") is not { } file)
        {
            Report(xml, $"there is no model '{path}'");
            return;
        }

        if (_using.Contains(path))
        {
            Report(xml, $"the model '{path}' uses itself");
            return;
        }

        var own = _file;
        if (Load(path, file) is { } other)
        {
            ReadColors(other);
            // The used model's shapes and bones go into the same lists, under the place, bone,
            // colour and part of the Use element.
            ReadInside(other, frame);
            // Taken off again so that a model can be used twice side by side; only use within
            // itself is a fault.
            _using.RemoveAt(_using.Count - 1);
        }

        // Load has changed the name even if it failed, so it is put back in either case.
        _file = own;
    }

    private int ColorOf(XElement xml, string name)
    {
        var found = _colors.FindIndex(known => known.Key == name);
        if (found >= 0) return found;
        // A colour written as a hex value joins the list under its own text, so the next shape
        // with the same text finds it.
        if (name.StartsWith('#') && Color.TryParseHex(name, out var color))
        {
            _colors.Add(new(name, color));
            return _colors.Count - 1;
        }

        Report(xml, name.Length == 0 ? "the shape needs a colour" : $"the model has no colour '{name}'");
        // Only a filler, since the reported fault makes Read throw.
        return 0;
    }

    private void Report(XObject at, string text) => _errors.Add(new ContentError(_file, TemplateReader.Line(at), text));

    /// <summary>An element's attributes; those that nobody has read in the end are faults.</summary>
    private sealed class Attributes(ModelReader reader, XElement xml)
    {
        private readonly HashSet<string> _read = [];

        public string Text(string name, string without)
        {
            // Asking counts as reading, even if the attribute is missing.
            _read.Add(name);
            return (string?)xml.Attribute(name) ?? without;
        }

        public bool Flag(string name) => Text(name, "") switch { "" or "false" => false, "true" => true, var other => Fault(name, other, false) };

        public float Number(string name, float without)
        {
            var text = Text(name, "");
            // The invariant culture makes "0.5" mean the same on every system. An empty text
            // counts as missing and is no fault.
            return text.Length == 0 ? without : float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : Fault(name, text, without);
        }

        public Vector2 Two(string name, Vector2 without) => Numbers(name, 2) is [var x, var y] ? new Vector2(x, y) : without;

        public Vector3 Three(string name, Vector3 without) => Numbers(name, 3) is [var x, var y, var z] ? new Vector3(x, y, z) : without;

        public Vector3 Scale()
        {
            var text = Text("scale", "1");
            // One number serves for all axes, so "2" gives (2, 2, 2); three stand for X, Y and Z.
            return TextValues.Floats(text, out var f) && f.Length is 1 or 3 ? f.Length == 1 ? new Vector3(f[0]) : new Vector3(f[0], f[1], f[2]) : Fault("scale", text, Vector3.One);
        }

        /// <summary>Pairs of numbers.</summary>
        public Vector2[] Points(string name, int least)
        {
            var text = Text(name, "");
            // A missing list is a fault too, as it has fewer than the least number of points. "0 0
            // 1 0 1 1" gives three points.
            if (!TextValues.Floats(text, out var f) || f.Length % 2 != 0 || f.Length < least * 2) return Fault(name, text, new Vector2[] { new(0, 0), new(1, 0), new(1, 1) });
            return [.. f.Chunk(2).Select(static pair => new Vector2(pair[0], pair[1]))];
        }

        public void ReportUnread()
        {
            foreach (var attribute in xml.Attributes())
                if (!_read.Contains(attribute.Name.LocalName)) reader.Report(attribute, $"<{xml.Name.LocalName}> has no '{attribute.Name.LocalName}'");
        }

        private float[]? Numbers(string name, int count)
        {
            var text = Text(name, "");
            if (text.Length == 0) return null;
            // Null stands for both missing and faulty, and the caller then takes its own default.
            return TextValues.Floats(text, out var f) && f.Length == count ? f : Fault<float[]?>(name, text, null);
        }

        private T Fault<T>(string name, string text, T without)
        {
            // Points to the attribute's line, or to the element's if the attribute is missing.
            reader.Report((XObject?)xml.Attribute(name) ?? xml, $"'{text}' is no value for {name}");
            return without;
        }
    }
}
