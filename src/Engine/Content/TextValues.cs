using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Varnok.Engine;

/// <summary>
/// Reads one value of content from its text: numbers, enumerations, vectors, colours, curves, and whatever other parts of
/// the engine have registered (pictures, sounds, text styles).
/// </summary>
public static class TextValues
{
    private delegate bool Reader(World? world, string text, out object? value);

    private static readonly ConcurrentDictionary<Type, Func<World, string, object?>> Readers = new()
    {
        [typeof(Sprite)] = static (world, text) => world.Sprites.Get(text),
        [typeof(Model)] = static (world, text) => world.Models.Get(text),
        [typeof(LayerMask)] = static (world, text) => world.Layers.Read(text),
        [typeof(SurfaceMaterial)] = static (_, text) => SurfaceMaterial.Get(text),
    };

    private static readonly ConcurrentDictionary<Type, (string Folder, string[] Extensions)> Files = new()
    {
        [typeof(Sprite)] = ("pictures", [".svg"]),
        [typeof(Model)] = (Models.Folder, [".xml"]),
    };

    private static readonly ConcurrentDictionary<(Type Type, int Numbers), ConstructorInfo?> FromNumbers = new();
    private static readonly Dictionary<Type, Reader> BuiltIn = new()
    {
        [typeof(string)] = static (_, text, out value) => (value = text) != null,
        [typeof(bool)] = static (_, text, out value) => Boxed(bool.TryParse(text, out var read), read, out value),
        [typeof(byte)] = Number<byte>,
        [typeof(short)] = Number<short>,
        [typeof(int)] = Number<int>,
        [typeof(uint)] = Number<uint>,
        [typeof(long)] = Number<long>,
        [typeof(ulong)] = Number<ulong>,
        [typeof(float)] = Number<float>,
        [typeof(double)] = Number<double>,
        [typeof(decimal)] = Number<decimal>,
        [typeof(Vector2)] = static (_, text, out value) => Boxed(Floats(text, out var f) && f.Length == 2, f.Length == 2 ? new Vector2(f[0], f[1]) : default, out value),
        [typeof(Vector3)] = static (_, text, out value) => Boxed(Floats(text, out var f) && f.Length is 2 or 3, f.Length is 2 or 3 ? new Vector3(f[0], f[1], f.Length == 3 ? f[2] : 0) : default, out value),
        [typeof(Vector4)] = static (_, text, out value) => Boxed(Floats(text, out var f) && f.Length is 1 or 4, f.Length == 4 ? new Vector4(f[0], f[1], f[2], f[3]) : new Vector4(f.Length == 1 ? f[0] : 0), out value),
        [typeof(Quaternion)] = static (_, text, out value) => Boxed(Floats(text, out var f) && f.Length == 3, f.Length == 3 ? Angles.FromEuler(new Vector3(f[0], f[1], f[2])) : default, out value),
        [typeof(Rect)] = static (_, text, out value) => Boxed(Floats(text, out var f) && f.Length == 4, f.Length == 4 ? new Rect(f[0], f[1], f[2], f[3]) : default, out value),
        [typeof(Color)] = static (_, text, out value) => Boxed(ReadColor(text, out var color), color, out value),
        [typeof(ClipTrack)] = static (_, text, out value) => (value = ClipTrack.TryParse(text, out var track) ? track : null) != null,
        [typeof(Palette)] = static (_, text, out value) => (value = Palette.TryParse(text, out var palette) ? palette : null) != null,
        [typeof(AnimationCurve)] = static (_, text, out value) => (value = AnimationCurve.TryParse(text, out var curve) ? curve : null) != null,
    };

    /// <summary>
    /// Lets content name values of a type by text, for example a picture by its path or a theme's colour by its name. The
    /// reader answers null for what it does not know; then the type's own form is tried.
    /// </summary>
    public static void Register<T>(Func<World, string, object?> reader) => Readers[typeof(T)] = reader;

    /// <summary>Says where the files of a registered type lie, for whoever wants all of a folder.</summary>
    public static void Register<T>(Func<World, string, object?> reader, string folder, params string[] extensions)
    {
        Register<T>(reader);
        Files[typeof(T)] = (folder, extensions);
    }

    internal static IEnumerable<KeyValuePair<Type, (string Folder, string[] Extensions)>> AllFiles => Files;

    internal static (string Folder, string[] Extensions)? FilesOf(Type type) => Files.TryGetValue(type, out var files) ? files : null;

    /// <summary>True if a type is written as one text, not as nested fields.</summary>
    public static bool Knows(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        return type.IsEnum || BuiltIn.ContainsKey(type) || Readers.ContainsKey(type);
    }

    /// <summary>Reads a value; false if the text does not fit the type.</summary>
    public static bool TryRead(World? world, Type type, string text, out object? value)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner)
        {
            value = null;
            return text.Length == 0 || TryRead(world, inner, text, out value);
        }

        if (world != null && Readers.TryGetValue(type, out var reader) && (value = reader(world, text)) != null) return true;
        if (BuiltIn.TryGetValue(type, out var builtIn)) return builtIn(world, text, out value);
        if (type.IsEnum) return ReadEnum(type, text, out value);
        value = null;

        // "5" stands for a bounded value or a similar small class that is made from one number, "0 5 10" for one made from three.
        var numbers = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (NumberConstructor(type, numbers.Length) is not { } constructor) return false;
        var read = new object?[numbers.Length];
        for (var i = 0; i < read.Length; i++)
            if (!TryRead(world, constructor.GetParameters()[i].ParameterType, numbers[i], out read[i])) return false;
        value = constructor.Invoke(read);
        return true;
    }

    private static ConstructorInfo? NumberConstructor(Type type, int numbers) => FromNumbers.GetOrAdd((type, numbers), static key =>
        key.Type.IsAbstract || key.Numbers == 0 ? null : key.Type.GetConstructors().FirstOrDefault(c =>
            c.GetParameters().Length == key.Numbers && c.GetParameters().All(static p => p.ParameterType == typeof(float) || p.ParameterType == typeof(double) || p.ParameterType == typeof(long) || p.ParameterType == typeof(int))));

    private static bool Boxed<T>(bool read, T result, out object? value) where T : struct
    {
        value = read ? result : null;
        return read;
    }

    private static bool Number<T>(World? world, string text, out object? value) where T : struct, INumber<T>
    {
        if (T.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var read) && T.IsFinite(read))
        {
            value = read;
            return true;
        }

        value = null;
        return false;
    }

    /// <summary>Numbers separated by blanks or commas.</summary>
    internal static bool Floats(string text, out float[] numbers)
    {
        var parts = text.Split([' ', ',', '\t', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
        numbers = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            if (float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i])) continue;
            numbers = [];
            return false;
        }

        return true;
    }

    private static bool ReadColor(string text, out Color color)
    {
        if (Theme.TryColor(text, out color) || Color.TryParseHex(text, out color) || TextColors.TryParse(text, out color)) return true;
        color = Color.Clear;
        return text == "clear";
    }

    /// <summary>Names, several for flags; a number must stand for a named value.</summary>
    private static bool ReadEnum(Type type, string text, out object? value)
    {
        value = null;
        var flags = type.IsDefined(typeof(FlagsAttribute), false);
        var names = flags ? string.Join(',', text.Split([' ', ',', '|'], StringSplitOptions.RemoveEmptyEntries)) : text;
        if (!flags && names.Contains(',')) return false;
        return Enum.TryParse(type, names, ignoreCase: false, out value) && (flags || Enum.IsDefined(type, value));
    }
}
