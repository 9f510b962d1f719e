/*
 * Answers INetPlayer without a match behind it: ownership follows from TeamID alone, so changing
 * the team also changes IsMine.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Who owns a unit in a match on one device: team 0 is the player's.</summary>
public class SingleNetPlayer : SenderComponent, INetPlayer
{
    private IUnitController? _controller;

    public int PlayerID { get; set; }

    public int TeamID { get; set; }

    public string NickName { get; set; } = "";

    public bool IsMine => TeamID == 0;

    public bool IsLocal => true;

    public int WeaponId => 0;

    public Vector3 LookPoint => Vector3.Zero;

    public ISync? Sync => null;

    public IUnitController? Controller => _controller ??= GetComponent<IUnitController>();

    public void SetStats(int parameter, float delta) { }

    /// <summary>
    /// Replaces a name set before the start; team 2 gives "Player 2", and a later change of TeamID
    /// leaves it so.
    /// </summary>
    protected override void OnStart() => NickName = $"Player {TeamID}";
}
