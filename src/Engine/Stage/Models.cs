namespace Varnok.Engine;

/// <summary>The game's models by path, read when they are first asked for.</summary>
public sealed class Models(World world)
{
    internal const string Folder = "models";

    private readonly Dictionary<string, Model?> _models = [];
    private readonly Dictionary<MeshShape, Model> _simple = [];
    private int _version;

    /// <summary>The model, or null if there is none or its file is faulty, which is logged once.</summary>
    public Model? Get(string path)
    {
        if (_version != world.Content.Version)
        {
            _version = world.Content.Version;
            _models.Clear();
        }

        if (_models.TryGetValue(path, out var known)) return known;
        Model? model = null;
        try
        {
            if (world.Content.Find(Folder, path, ".xml") is { } file) model = Read(path, file);
            else Log.Error($"there is no model '{path}'");
        }
        catch (ContentException fault)
        {
            Log.Error(fault.Message);
        }

        return _models[path] = model;
    }

    /// <summary>Lets the files be read anew, for tools that change them.</summary>
    public void Forget() => _models.Clear();

    /// <summary>Reads a file anew; a fault in it throws.</summary>
    internal Model Read(string path, string file)
    {
        WorkLog.Begin();
        var model = new ModelReader(world).Read(path, file);
        WorkLog.End("reads the model", path);
        model.Prepare();
        return model;
    }

    internal Model Get(MeshShape shape)
    {
        if (!_simple.TryGetValue(shape, out var model)) _simple[shape] = model = Model.Of(shape);
        return model;
    }
}
