using Varnok.Engine;

namespace Varnok;

/// <summary>Shows how much of a resource the player has, and follows it.</summary>
public class GoldCounter : UIBase
{
    [ContentKey("row")]
    public string resourceId = "resources.gold";

    public Text? value;

    private DataResource? _resource;

    public void Show() => value?.Value = (_resource?.Value ?? 0).ToFormatNumber(6, 0, false);

    protected override void OnStart()
    {
        _resource = GetData<DataResource>(ReferenceType.Resources, resourceId);
        Follow(_resource, Show);
        Show();
    }
}
