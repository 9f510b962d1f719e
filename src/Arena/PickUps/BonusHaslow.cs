using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A power-up that lies in the town until a leader touches it.</summary>
public abstract class BonusHaslow : VelmoreBase
{
    /// <summary>Seconds of what it starts.</summary>
    public float duration = 10;

    /// <summary>Which power-up it starts.</summary>
    public string type = "x2";

    public Sprite? sprite;

    /// <summary>What it is called, and what it does for whoever takes it.</summary>
    [ContentKey("text")]
    public string title = "";

    [ContentKey("text")]
    public string hint = "";

    /// <summary>The point at which the interface shows.</summary>
    public Transform? root;

    [ContentKey("sound")]
    public int getSound = -1;

    /// <summary>Shown where it was taken.</summary>
    [EffectSelector]
    public int getEffect = -1;

    /// <summary>Shown on the leader while it runs.</summary>
    [EffectSelector]
    public int permanentEffect = -1;

    public Transform Root => root ?? Transform;

    public Sprite? Sprite => sprite;

    public virtual void Get(ColliderInfoHaslow player)
    {
        GameManager?.RemoveBonus(Object);
        Object.Destroy();
        if (player.Player is { IsMine: true })
        {
            if (getSound != -1) Sounds?.Play(getSound);
            ExtensionsBase.Reaction(StaticType.UI, Message.BattleInformation, this);
        }

        if (getEffect != -1) Effects?.Play(getEffect, Transform.Position, Quaternion.Identity);
    }
}

/// <summary>Gathers people from farther away.</summary>
public class BonusRadius : BonusHaslow
{
    public float radius = 16;
    public float defaultRadius = 8;

    public override void Get(ColliderInfoHaslow player)
    {
        base.Get(player);
        player.Player?.StartBonus(type, duration, radius, defaultRadius, sprite, permanentEffect);
    }
}

/// <summary>The same, from farther still.</summary>
public class BonusMagnet : BonusRadius
{
    public BonusMagnet() => radius = 24;
}

public class BonusSpeed : BonusHaslow
{
    public float speed = 20;
    public float defaultSpeed = 10;

    public override void Get(ColliderInfoHaslow player)
    {
        base.Get(player);
        player.Player?.StartBonus(type, duration, speed, defaultSpeed, sprite, permanentEffect);
    }
}

/// <summary>Starts a power-up that needs no numbers.</summary>
public class BonusUniversal : BonusHaslow
{
    public override void Get(ColliderInfoHaslow player)
    {
        base.Get(player);
        player.Player?.StartBonus(type, duration, sprite, permanentEffect);
    }
}

/// <summary>Brings people.</summary>
public class BonusPlus10 : BonusHaslow
{
    public int count = 10;

    public override void Get(ColliderInfoHaslow player)
    {
        base.Get(player);
        AIDispacther?.SpawnBots(Transform.Position, count);
    }
}

/// <summary>Pays the player, and only him.</summary>
public class BonusReward : BonusHaslow
{
    public ReferenceRewardUniversal reward = new();

    public override void Get(ColliderInfoHaslow player)
    {
        base.Get(player);
        if (player.Player is not { IsMine: true } group || Payer is not { } payer) return;
        group.PickedUp += reward.GetAmount(payer);
        reward.Pay(payer);
    }
}
