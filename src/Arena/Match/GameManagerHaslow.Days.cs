using Varnok.Engine;

namespace Varnok;

/// <summary>Matches differ: one kind of day follows another.</summary>
public partial class GameManagerHaslow
{
    private readonly MatchDay _usual = new();

    /// <summary>The special days, in turn.</summary>
    public List<MatchDay> days = [];

    /// <summary>So many matches come before the first special one.</summary>
    public int usualDays = 2;

    /// <summary>That of the next match, or of the one that runs; none on a usual day.</summary>
    public MatchDay? Day { get; private set; }

    /// <summary>Matches played to their end: one that the player leaves does not use up its kind.</summary>
    private static long Finished => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.matches")?.Value ?? 0;

    private void ChooseDay()
    {
        var played = Finished - usualDays;
        Day = played >= 0 && days.Count > 0 ? days[(int)(played % days.Count)] : null;
        if (World.Stage.Light is { } light) (light.Color, light.Shade) = ((Day ?? _usual).sun, (Day ?? _usual).shade);
        HouseLights.Switch(World.FindAll<ModelRenderer>(), (Day ?? _usual).isDark);
    }
}
