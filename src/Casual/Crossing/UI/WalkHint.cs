using Varnok.Engine;

namespace Varnok.UI.TANVEL;

/// <summary>Tells how to walk: until the first road of the first level is behind the chain.</summary>
public class WalkHint : VelmoreBase, ISubscriber
{
    public void Reaction(Message message, object?[] parameters)
    {
        if (message is Message.SetPage or Message.GameProgress) Refresh();
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Refresh();
    }

    private void Refresh() => Object.SetActive(UI?.CurrentPage == Page.GameMode && Number("longs.level") <= 1 && Number("longs.progress") == 0);

    private static long Number(string id) => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id)?.Value ?? 0;
}
