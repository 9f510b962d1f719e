namespace Varnok;

/// <summary>A server's copy is better when it knows more ships, has more gems or premium points, or clearly more gold.</summary>
public class ServerProgressComparerDovecrest : ServerProgressComparerBase
{
    private const double GoldTolerance = 0.1;

    public override bool Compare(JsonMap serverData)
    {
        // Only read, not loaded: a loaded copy would follow the player's own records.
        var units = new DataUnitsMerge();
        var resources = new DataResources();
        if (serverData.Extract<JsonMap>("units") is { } savedUnits) units.Extract(savedUnits);
        if (serverData.Extract<JsonMap>("resources") is { } savedResources) resources.Extract(savedResources);
        if (ExtensionsBase.GetDatas<DataUnitsMerge>(ReferenceType.Units)?.Items.Count < units.Items.Count) return true;
        if (Server("resources.gems") > Local("resources.gems") || Server("resources.premium") > Local("resources.premium")) return true;
        var gold = Local("resources.gold");
        return (Math.Abs(Server("resources.gold")) - Math.Abs(gold)) / Math.Abs(gold) > GoldTolerance;

        double Server(string id) => (resources.Dictionary.GetValueOrDefault(id) as DataResource)?.Value ?? 0;
    }

    private static double Local(string id) => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, id)?.Value ?? 0;
}
