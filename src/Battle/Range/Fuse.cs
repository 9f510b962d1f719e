using System.Collections;
using Varnok.Engine;
using Varnok.INTERACTIVES;

namespace Varnok.RANGE;

/// <summary>Lit by a key: seconds later a barrel bursts, or out of a box comes what is packed in it.</summary>
public class Fuse : InteractiveReactor
{
    /// <summary>Tells the display which of its numbers goes down.</summary>
    public Message kind = Message.GrenadesUse;

    public int seconds = 3;

    /// <summary>The picture over the countdown.</summary>
    public string icon = "";

    /// <summary>What is packed in it.</summary>
    public Template? content;

    private SceneObject? _unpacked;
    private bool _isLit;

    public bool IsLit => _isLit;

    public override void Use(int playerId)
    {
        if (_isLit) return;
        var left = World.FindAll<Fuse>().Count(fuse => fuse.kind == kind && !fuse._isLit);
        _isLit = true;
        base.Use(playerId);
        ExtensionsBase.Reaction(StaticType.UI, kind, left, seconds, icon, Transform);
        StartRoutine(Burn());
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.Respawn || !_isLit) return;
        _isLit = false;
        _unpacked?.Destroy();
        Container?.AddReactor(this);
        GetComponent<IInteractiveBehaviour>()?.Interactable = true;
    }

    protected override void OnStart()
    {
        base.OnStart();
        GetComponent<UnitRespawner>()?.AddSubscriber(this);
    }

    private IEnumerator Burn()
    {
        yield return new WaitSeconds(seconds);
        _unpacked = content?.Create();
        if (_unpacked != null)
        {
            (_unpacked.Transform.Position, _unpacked.Transform.Rotation) = (Transform.Position, Transform.Rotation);
            Object.SetActive(false);
        }
        else GetComponent<CrashableObject>()?.Death();
    }
}
