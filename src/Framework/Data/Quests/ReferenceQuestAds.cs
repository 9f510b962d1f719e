using Varnok.Engine;

namespace Varnok;

/// <summary>Watch so many advertisements: a resource counts them.</summary>
public class ReferenceQuestAds : ReferenceQuest
{
    [ContentKey("row")]
    public string resourceId = "resources.ads";

    private DataResource? _resource;

    public override string QuestType => "quest.ads";

    private DataResource? Resource => _resource ??= ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, resourceId);

    protected override void Watch() => Watch(Resource);

    protected override void Measure(DataQuest data)
    {
        if (Resource is not { } resource || resource.Value == data.LastAmount) return;
        var delta = resource.Value - data.LastAmount;
        data.SetLastAmount(resource.Value);
        data.IncrementAmount(delta);
    }
}
