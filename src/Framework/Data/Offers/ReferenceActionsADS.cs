namespace Varnok;

/// <summary>What is exchanged for advertisements.</summary>
public class ReferenceActionsADS() : ReferenceTable<ReferenceActionADS>(ReferenceType.Actions)
{
    public void SetList(List<ReferenceActionADS> list)
    {
        items = list;
        ForgetCaches();
    }
}
