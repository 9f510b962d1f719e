/*
 * Collects the placement ids named in the merge tables, adds the one from the units reference, and
 * asks the ads manager of a running game whether it can offer each of them.
 */
using System.Text.RegularExpressions;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed partial class AdsPlacementTests : IDisposable
{
    private readonly HeadlessHost _host = new("merge");

    public void Dispose() => _host.Dispose();

    /// <summary>A placement that no network knows makes a button that never works.</summary>
    [Fact]
    public void EverythingThatCostsALookAtAnAdvertisementCanBeHad()
    {
        _host.Run(5);
        var tables = Path.Combine(_host.Device.ContentFolder, "merge", "tables");
        // Group 1 is the id between the quotes, so an empty id is not matched.
        var wanted = Directory.EnumerateFiles(tables, "*.json").SelectMany(file => Placement().Matches(File.ReadAllText(file))).Select(match => match.Groups[1].Value);
        string[] placements = [.. wanted.Distinct(), ExtensionsBase.GetRefs<ReferenceUnits>(ReferenceType.Units)!.items[5].priceAds.placementId];
        // Without a minimum, a pattern that matches nothing would let the next check pass.
        Assert.True(placements.Length > 3);
        Assert.DoesNotContain(placements, static id => !VelmoreBase.AdsManager!.AdAvailable(id));
        Assert.Empty(_host.Errors);
    }

    [GeneratedRegex("\"placementId\": *\"([^\"]+)\"")]
    private static partial Regex Placement();
}
