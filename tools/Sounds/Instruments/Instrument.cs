namespace Varnok.Sounds;

/// <summary>Plays one note. The velocity, 0 to 1, changes its brightness as well as its loudness.</summary>
internal delegate double[] Instrument(double hertz, double seconds, double velocity, Random random);
