/*
 * Builds the sounds of weapons, their handling and their hits out of bubbles, noise, thumps and
 * wood. The table gives small sounds as inline chains, sends similar ones through Pop or Clicks
 * with different numbers, and refers to a method for the rest. Water.Splash returns nothing and
 * writes into the take it gets, so methods that use it hold the take in a variable. Explosion is
 * public because HopperSounds plays it as well.
 */
namespace Varnok.Sounds;

/// <summary>
/// Toy weapons that shoot paint: corks, air and bubbles instead of powder. Each is known by its pitch and its length, and
/// those that fire fast are short and soft.
/// </summary>
internal static class WeaponSounds
{
    /// <summary>
    /// The three Pop entries differ in pitch, length and brightness. For the pistol the tone falls
    /// from 430 to 430 * 0.35 = 150.5 hertz in 0.1 seconds, under a second bubble that starts at
    /// 1032 and lasts half as long. A bend of -1 would bring the pitch to a standstill, so the
    /// values stay above that.
    /// </summary>
    public static readonly Effect[] All =
    [
        new("shot_pistol", -24, 0.05, static random => Pop(random, 430, 0.1, 0.07, 2600)),
        new("shot_rifle", -27, 0.03, static random => Pop(random, 320, 0.07, 0.045, 3400)),
        new("shot_machinegun", -27, 0.02, static random => Pop(random, 330, 0.06, 0.04, 2200)),
        new("shot_shotgun", -19, 0.1, Shotgun),
        new("shot_sniper", -18, 0.16, Sniper),
        new("shot_rocket", -19, 0.08, Rocket),
        new("shot_launcher", -22, 0.05, Launcher),
        new("shot_beam", -26, 0.03, Beam),
        new("throw", -22, 0.02, static random => new Take(0.3).Add(Noise.Whoosh(0.22, 500, 1500, 0.6, random))),
        new("hammer", -19, 0.03, Hammer),
        new("put_down", -18, 0.08, PutDown),
        new("reload", -22, 0.03, static random => Clicks(random, (0, 520), (0.22, 340), (0.4, 610), (0.46, 450))),
        new("reload_big", -22, 0.04, static random => Clicks(random, (0, 260), (0.09, 330), (0.42, 190), (0.7, 420), (0.78, 300))),
        new("explosion", -16, 0.14, Explosion),
        new("hit_paint", -26, 0.02, HitPaint),
        new("hit_stone", -27, 0.02, static random => new Take(0.2).Add(Drums.Wood(980, 0.7, random, 0.03)).Add(Filters.LowPass(Filters.HighPass(Noise.Burst(0.05, random), 700), 4200), 0.004, 0.7)),
        new("hit_wood", -26, 0.03, static random => new Take(0.3).Add(Drums.Wood(310, 0.7, random, 0.08)).Add(Water.Bubble(520, 0.05, 0.3), 0.01, 0.3)),
        new("hit_metal", -24, 0.06, static random => new Take(0.5).Add(Partial.Ring([new(890, 0.5, 0.3), new(2130, 0.3, 0.22), new(3670, 0.16, 0.12)]))),
        new("break", -19, 0.06, Break),
        new("step", -33, 0.01, static random => new Take(0.14).Add(Filters.LowPass(Noise.Burst(0.05, random), 900), 0, 0.8).Add(Drums.Wood(230, 0.4, random, 0.05), 0, 0.5)),
        new("pick_up", -22, 0.06, static random => Mallets.Notes(["A5", "D6"], 0.06, Mallets.Kalimba, random, 0.4)),
        new("wield", -26, 0.02, static random => Clicks(random, (0, 430), (0.07, 620))),
        new("target", -19, 0.08, static random => new Take(0.8).Add(Mallets.Celesta(Pitch.Hertz("A5"), 0.6, 0.8, random)).Add(Drums.Wood(500, 0.5, random), 0, 0.5).Damp(0.5, 0))
    ];

    /// <summary>A cork leaves a tube: a falling tone and the air behind it.</summary>
    private static Take Pop(Random random, double hertz, double tone, double air, double brightness) => new Take(0.25)
        .Add(Water.Bubble(hertz, tone, -0.65))
        .Add(Water.Bubble(hertz * 2.4, tone * 0.5, -0.5), 0, 0.35)
        .Add(Filters.LowPass(Noise.Burst(air, random), brightness), 0, 0.7);

    /// <summary>Both mouths at once, then the slide.</summary>
    private static Take Shotgun(Random random) => new Take(0.8)
        .Add(Drums.Thump(1, random, 150))
        .Add(Water.Bubble(380, 0.16, -0.6), 0, 0.7)
        .Add(Filters.LowPass(Noise.Burst(0.26, random), 2100), 0, 1.1)
        .Add(Drums.Wood(280, 0.5, random, 0.06), 0.36, 0.3)
        .Add(Drums.Wood(400, 0.5, random, 0.06), 0.5, 0.35);

    /// <summary>A whip, and a string that sings after it.</summary>
    private static Take Sniper(Random random) => new Take(0.8)
        .Add(Noise.Whoosh(0.24, 3800, 420, 0.06, random), 0, 1.1)
        .Add(Water.Bubble(760, 0.16, -0.85))
        .Add(Strings.Bass(Pitch.Hertz("D3"), 0.6, 0.7, random), 0.01, 0.35)
        .Damp(0.7, 0.01);

    /// <summary>
    /// The bubble climbs from 160 to 304 hertz within 0.3 seconds, while the air goes on until 0.75
    /// and carries the rest of the sound.
    /// </summary>
    private static Take Rocket(Random random) => new Take(0.9)
        .Add(Drums.Thump(0.8, random))
        .Add(Noise.Whoosh(0.75, 320, 1500, 0.18, random), 0, 1.3)
        .Add(Water.Bubble(160, 0.3, 0.9), 0, 0.5);

    /// <summary>
    /// Unlike in Pop, both bubbles rise: 190 to 361 hertz and 430 to 731. The wood at 0.16 comes
    /// after the shorter one has ended and before the longer one has, at 0.22.
    /// </summary>
    private static Take Launcher(Random random) => new Take(0.5)
        .Add(Water.Bubble(190, 0.22, 0.9), 0, 1)
        .Add(Water.Bubble(430, 0.14, 0.7), 0, 0.6)
        .Add(Filters.LowPass(Noise.Burst(0.09, random), 1300), 0, 0.8)
        .Add(Drums.Wood(230, 0.5, random, 0.06), 0.16, 0.3);

    /// <summary>
    /// Both tones sink only a little, 1180 to 885 hertz and 1760 to 1408, and are over within 0.09
    /// seconds.
    /// </summary>
    private static Take Beam(Random random) => new Take(0.2)
        .Add(Water.Bubble(1180, 0.09, -0.25), 0, 0.6)
        .Add(Water.Bubble(1760, 0.07, -0.2), 0, 0.3)
        .Add(Filters.HighPass(Noise.Burst(0.03, random), 2000), 0, 0.08);

    /// <summary>Air goes out of the head and in again: squeak, squeak.</summary>
    private static Take Hammer(Random random)
    {
        var take = new Take(0.5).Add(Drums.Thump(0.5, random), 0, 0.7);
        // Two squeaks, the first bending up from 880 to 1320 hertz, the second down from 1250 to
        // 875. Each is three bubbles at one, two and three times the pitch. The bend is a share of
        // the pitch, so these overtones stay in tune with their base while it slides.
        foreach (var (at, hertz, rise) in new[] { (0.01, 880.0, 0.5), (0.15, 1250.0, -0.3) })
            foreach (var (part, level) in new[] { (1.0, 0.6), (2.0, 0.35), (3.0, 0.2) })
                take.Add(Water.Bubble(hertz * part, 0.13, rise), at, level);
        return take;
    }

    /// <summary>
    /// 0.22 in Damp is the start of the second note and has to move with it.
    /// </summary>
    private static Take PutDown(Random random) => new Take(0.9)
        .Add(Drums.Wood(200, 0.8, random, 0.12))
        .Add(Mallets.Marimba(Pitch.Hertz("D5"), 0.6, 0.6, random), 0.12, 0.6)
        .Add(Mallets.Marimba(Pitch.Hertz("A5"), 0.6, 0.6, random), 0.22, 0.6)
        .Damp(0.6, 0.22);

    /// <summary>
    /// Lays one wooden knock with a grain of bright noise at each given time, in seconds from the
    /// start. An empty list would give a silent take.
    /// </summary>
    private static Take Clicks(Random random, params (double At, double Hertz)[] clicks)
    {
        // The length is fixed whatever the list holds; the latest click in use starts at 0.78.
        var take = new Take(1);
        foreach (var (at, hertz) in clicks)
            take.Add(Drums.Wood(hertz, 0.6, random, 0.05), at, 0.6).Add(Filters.HighPass(Noise.Burst(0.02, random), 1800), at, 0.2);
        return take;
    }

    /// <summary>A barrel of paint, thrown from high up.</summary>
    public static Take Explosion(Random random)
    {
        var take = new Take(1.1)
            .Add(Drums.Thump(1, random, 90), 0, 1.1)
            .Add(Drums.Frame(1, random), 0, 0.6)
            .Add(Water.Bubble(340, 0.45, -0.7), 0, 0.9)
            .Add(Filters.LowPass(Noise.Burst(0.7, random), 1700), 0, 1.3);
        // The bubbles crowd towards the start: a draw of 0.5 gives 0.5 * 0.5^1.8, about 0.14, so
        // half of them can be expected before 0.2. The last can end near 0.65, well inside the
        // take.
        Water.Splash(take, 0.05, 0.5, 30, 0.4, random);
        return take;
    }

    /// <summary>
    /// One soft bubble from 260 to 390 hertz gives the body, and six small ones the spatter. A
    /// splash bubble lasts at most about 0.104 seconds and starts before 0.1, so the take of 0.25
    /// holds them all.
    /// </summary>
    private static Take HitPaint(Random random)
    {
        var take = new Take(0.25).Add(Water.Bubble(260, 0.08, 0.5), 0, 0.6);
        Water.Splash(take, 0, 0.1, 6, 0.5, random);
        return take;
    }

    private static Take Break(Random random)
    {
        var take = new Take(0.8).Add(Drums.Thump(0.6, random)).Add(Filters.LowPass(Noise.Burst(0.12, random), 2400), 0, 0.5);
        // The pitch is drawn first, between 170 and 590 hertz, then the start, so swapping the two
        // changes the result for a given seed. The first piece always falls at 0, as i is 0; the
        // seventh can come anywhere up to 0.528. Levels drop from 0.7 to 0.28 by index, not by
        // time, so a later piece may land before a louder one.
        for (var i = 0; i < 7; i++) take.Add(Drums.Wood(170 + (random.NextDouble() * 420), 0.8, random, 0.07), 0.055 * i * random.NextDouble() * 1.6, 0.7 - (0.07 * i));
        return take;
    }
}
