namespace Varnok.Creatures;

/// <summary>The creatures of an epoch: two that all have in common, then three levels of the sun branch and three of the moon branch.</summary>
public sealed record Family(Creature First, Creature Second, Creature[] Sun, Creature[] Moon);
