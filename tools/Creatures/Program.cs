using System.Globalization;
using Varnok.Creatures;
using Varnok.Creatures.Families;
using Varnok.Creatures.Places;
using Varnok.Ships.Drawing;

// Draws the creatures of the epoch game, their eggs and worlds, and what else the game shows of its own, into its pictures.
// dotnet run --project tools/Creatures [folder]
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var root = args.Length > 0 ? args[0] : Path.Combine("content", "epoch", "pictures");
var level = 0;
foreach (var family in (Family[])[Tide.All, Fern.All, Ember.All, Frost.All, Cloud.All, Star.All])
{
    Write($"{level++}", family.First);
    Write($"{level++}", family.Second);
    for (var i = 0; i < family.Sun.Length; i++, level++)
    {
        Write($"{level}.sun", family.Sun[i]);
        Write($"{level}.moon", family.Moon[i]);
    }
}

foreach (var (name, draw) in Worlds.All)
{
    Save($"epochs/{name}_back", draw(1920, 1080).Picture());
    Save($"epochs/{name}_preview", draw(480, 480).Medal(9));
    Save($"epochs/{name}", draw(480, 480).Medal(22));
}

foreach (var (name, color, mark, paint) in Eggs.All)
{
    Save($"epochs/{name}_egg", Eggs.Draw(color, mark, paint));
    Save($"epochs/{name}_egg_bg", Eggs.Nest(color));
}

foreach (var (name, draw) in Things.All)
{
    var canvas = new Canvas();
    draw(canvas);
    Save(name, canvas.Picture());
}

void Write(string name, Creature creature) => Save($"UI/Icons/Units/unit.{name}", creature.Draw());

void Save(string path, string picture)
{
    var file = Path.Combine(root, path + ".svg");
    Directory.CreateDirectory(Path.GetDirectoryName(file)!);
    File.WriteAllText(file, picture);
}
