using Varnok.Engine;

namespace Varnok.UI.TANVEL;

/// <summary>Tells how to walk, on a part of the first level's way: at first, until the first road is behind the chain.</summary>
public class WalkHint : VelmoreBase, ISubscriber
{
    /// <summary>How far the chain has come, 0 to 100, while it shows.</summary>
    public long from;

    public long until;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message is Message.SetPage or Message.GameProgress) Refresh();
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Refresh();
    }

    private void Refresh() => Object.SetActive(UI?.CurrentPage == Page.GameMode && Number("longs.level") <= 1 && Number("longs.progress") is var way && way >= from && way <= until);

    private static long Number(string id) => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id)?.Value ?? 0;
}
