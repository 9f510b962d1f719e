using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Who owns a unit in a match that others take part in: its tie to the match says so.</summary>
public class SimpleNetPlayer : SenderComponent, INetPlayer
{
    private IUnitController? _controller;
    private ISync? _sync;

    public IUnitController? Controller => _controller ??= GetComponent<IUnitController>();

    public ISync? Sync => _sync ??= GetComponent<ISync>();

    public bool IsMine => Controller?.IsMine ?? false;

    /// <summary>Without a match all is worked out here.</summary>
    public bool IsLocal => Sync?.IsLocal ?? true;

    public int PlayerID => Sync?.ViewID ?? 0;

    /// <summary>The match decides.</summary>
    public int TeamID
    {
        get => Sync?.Team ?? 0;
        set { }
    }

    public string NickName => Sync?.NickName ?? "";

    public int WeaponId => 0;

    public Vector3 LookPoint => Vector3.Zero;

    public void SetStats(int parameter, float delta) { }
}
