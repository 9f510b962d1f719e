/*
 * Draws each picture in memory as SVG text and writes it below one root folder, going through
 * creatures, worlds, moving pieces, the logo, eggs and things in turn. The parts share only the
 * root and the Save function at the end, which makes missing folders and overwrites existing
 * files. The invariant culture is set before any drawing, so that numbers get a decimal point on
 * every machine.
 */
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
    // The level runs on across families: with three suns, a family takes 0 to 4 and the next
    // begins at 5. Moon needs at least as many entries as Sun.
    for (var i = 0; i < family.Sun.Length; i++, level++)
    {
        Write($"{level}.sun", family.Sun[i]);
        Write($"{level}.moon", family.Moon[i]);
    }
}

foreach (var (name, x, y, draw) in Worlds.All)
{
    Save($"epochs/{name}_back", draw().Picture());
    Save($"epochs/{name}_preview", draw().Medal(480, x, y, 0.62, 9));
    Save($"epochs/{name}", draw().Medal(480, x, y, 0.8, 22));
}

// The origin moves to the foot, so pieces are drawn around 0, 0.
foreach (var (name, width, height, x, y, draw) in Worlds.Moving) Save($"epochs/{name}", new Scenery(width, height).At(x, y, 1, draw).Picture());

Save("logo", new Scenery(Title.Width, Title.Height).At(0, 0, 1, Title.Draw).Picture());

foreach (var (name, color, mark, paint) in Eggs.All)
{
    Save($"epochs/{name}_egg", Eggs.Draw(color, mark, paint));
    Save($"epochs/{name}_egg_bg", Eggs.Nest(color));
    Save($"epochs/{name}_egg_strong", Eggs.Draw(color, mark, paint, before: Eggs.Arrow));
    Save($"epochs/{name}_egg_quick", Eggs.Draw(color, mark, paint, before: Eggs.Clock));
    Save($"epochs/{name}_eggs", Eggs.Draw(color, mark, paint, behind: Eggs.Others));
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
