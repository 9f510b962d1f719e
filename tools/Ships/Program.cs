/*
 * Draws each ship of the fleet lists and writes two SVG files for it, the picture and the
 * silhouette.
 */
using Varnok.Ships;
using Varnok.Ships.Drawing;
using Varnok.Ships.Fleet;

// Draws the whole fleet into the content folder; what the player reads is in texts/units.json.
// dotnet run --project tools/Ships [content/merge]
string content = args.Length > 0 ? args[0] : Path.Combine("content", "merge");
// Only the default path depends on the working folder, so a folder that is named skips this check.
if (!File.Exists("Varnok.slnx") && args.Length == 0)
{
    Console.Error.WriteLine("Run this from the root of the repository, or name the content folder.");
    return 1;
}
string pictures = Path.Combine(content, "pictures", "units");
Directory.CreateDirectory(pictures);

// The order gives the file names, from ship001 on: a ship put in anywhere but at the very end
// renumbers those after it.
Ship[] ships = [.. Drifters.Ships, .. SmallSails.Ships, .. HarbourBoats.Ships, .. OldWorld.Ships, .. Traders.Ships,
    .. Steamers.Ships, .. Corsairs.Ships, .. Liners.Ships, .. Fighters.Ships, .. Legends.Ships];
for (int i = 0; i < ships.Length; i++)
{
    string id = $"ship{i + 1:000}";
    Canvas canvas = ships[i].Draw();
    File.WriteAllText(Path.Combine(pictures, $"{id}.svg"), canvas.Picture());
    File.WriteAllText(Path.Combine(pictures, $"{id}_hidden.svg"), canvas.Silhouette());
}

Console.WriteLine($"{ships.Length} ships drawn into {pictures}");
return 0;
