namespace Varnok.Creatures.Places;

/// <summary>The worlds of the epochs. Each has its own light: morning in the water, noon in the wood, glow, night, afternoon, space.</summary>
public static class Worlds
{
    public static readonly (string Name, Func<int, int, Scenery> Draw)[] All =
    [
        ("tide", (w, h) => new Scenery(w, h, 3).Sky("#FFE9B8", "#9BE4DC", "#4FBFD0", "#2E8FB8").Glow(0.7, 0.02, w * 0.42, "#FFFBE0").Beams("#FFFFFF", 0.16)
            .Hills("#3FA9C4", 0.74, 90, 5, 0.5).Hills("#2C88AE", 0.84, 80, 4, 0.7)
            .Grove(Coral, "#F08A7A", 0.93, 6, 0.85).Grove(Weed, "#1F7F8C", 0.99, 8, 0.9).Hills("#E9CF98", 0.93, 40, 6).Motes("#FFFFFF", 26, 0.1, 0.9, 9, 0.4)),
        ("fern", (w, h) => new Scenery(w, h, 5).Sky("#E6F7A6", "#A7DB7C", "#5FB36A", "#357F5A").Glow(0.25, 0.05, w * 0.4, "#FFFDD0").Beams("#FFFBCB", 0.2, 6)
            .Hills("#5AA567", 0.7, 130, 6, 0.5).Grove(Trunk, "#3E7D55", 0.9, 6, 0.55).Hills("#3E8A55", 0.84, 70, 5, 0.85)
            .Grove(Frond, "#2A6B45", 1.01, 10).Hills("#2F7448", 0.95, 34, 7).Motes("#FFF6A0", 24, 0.2, 0.9, 7, 0.7)),
        ("ember", (w, h) => new Scenery(w, h, 8).Sky("#5B3459", "#A64A5A", "#E8814F", "#F7B45E").Glow(0.6, 0.72, w * 0.4, "#FFE08A")
            .Peaks("#8A4256", 0.78, 330, 7, 0.6).Peaks("#6B3350", 0.88, 240, 9, 0.8)
            .Peaks("#46274A", 0.97, 120, 12).Peaks("#46274A", 0.02, 90, 11, 0.7, hang: true).Motes("#FFD84A", 40, 0.15, 0.95, 6, 0.8)),
        ("frost", (w, h) => new Scenery(w, h, 11).Sky("#1E2C63", "#2F5594", "#5C9AC9", "#A9DCEB").Fill(Aurora(w, h, 0.2), "#7FF0D0", 0.35).Fill(Aurora(w, h, 0.3), "#B48CF2", 0.28)
            .Motes("#FFFFFF", 40, 0, 0.5, 4, 0.9).Peaks("#7FB4D8", 0.78, 260, 7, 0.7).Peaks("#B5DCEE", 0.88, 170, 9, 0.9).Hills("#EAF8FD", 0.92, 46, 5).Motes("#FFFFFF", 24, 0.4, 1, 8, 0.7)),
        ("cloud", (w, h) => new Scenery(w, h, 13).Sky("#7FC4F5", "#BFE3FA", "#FFD9E2", "#FFE9C2").Glow(0.22, 0.3, w * 0.36, "#FFF3B8").Disc(0.22, 0.3, w * 0.05, "#FFFBE6", 0.9)
            .Grove(Heap, "#FFFFFF", 0.3, 5, 0.55, everywhere: true).Grove(Heap, "#FFE6EE", 0.78, 6, 0.8, everywhere: true).Grove(Island, "#9BD67A", 0.82, 2, 0.9).Grove(Heap, "#FFFFFF", 0.98, 9, 0.95, everywhere: true)),
        ("star", (w, h) => new Scenery(w, h, 17).Sky("#15123F", "#2C2470", "#5B3A9E", "#8E4FB0").Glow(0.75, 0.3, w * 0.3, "#FF7FD0", 0.45).Glow(0.2, 0.7, w * 0.34, "#4FC9E8", 0.4).Motes("#FFFFFF", 90, 0, 0.95, 4.5, 0.9)
            .Disc(0.84, 0.2, w * 0.065, "#F2A65A").Ring(0.84, 0.2, w * 0.11, "#FFE0A8")
            .Disc(0.1, 0.22, w * 0.03, "#9BE0F2").Hills("#3A2A80", 0.88, 70, 4, 0.9).Grove(Crystal, "#6FE3E6", 0.97, 6, 0.7).Hills("#241B5C", 0.95, 36, 6)),
    ];

    private static string Coral(Random random) => $"M-14 0V-80q-50 -10 -46 -80q16 -14 24 4q0 40 24 42v-70q12 -22 26 0v88q30 -6 24 -50q14 -18 28 0q6 70 -50 80V0Z";

    private static string Weed(Random random) => $"M-12 0q-24 -70 4 -120t-6 -{100 + random.Next(60)}q40 60 20 120t8 100Z";

    private static string Trunk(Random random) => $"M-36 0q20 -360 -4 -1300h84q-30 900 8 1300Z";

    private static string Frond(Random random) => "M0 0q-20 -110 -120 -130q60 70 96 130q-70 -50 -150 -40q90 20 120 60h100q30 -50 120 -66q-80 -6 -140 40q30 -70 90 -120q-90 24 -116 126Z";

    private static string Heap(Random random) => $"M-150 0a46 46 0 0 1 24 -86a70 70 0 0 1 122 -36a62 62 0 0 1 102 44a44 44 0 0 1 30 80q-150 16 -318 0Z";

    private static string Island(Random random) => "M-130 -20q130 -50 260 0q-30 60 -70 70l-50 60 -40 -50q-70 -10 -100 -80ZM-40 -40v-50a40 40 0 1 1 20 0v50Z";

    private static string Crystal(Random random) => $"M-26 0l-10 -{70 + random.Next(50)} 24 -50 26 50 -6 70 16 -40 20 -20 14 26 -14 54Z";

    private static string Aurora(int w, int h, double y) =>
        $"M0 {h * y:0}q{w * 0.2:0} {-h * 0.2:0} {w * 0.42:0} 0t{w * 0.58:0} {-h * 0.08:0}v{h * 0.2:0}q{-w * 0.2:0} {h * 0.16:0} {-w * 0.5:0} {h * 0.04:0}t{-w * 0.5:0} {h * 0.06:0}Z";
}
