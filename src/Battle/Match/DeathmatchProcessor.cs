namespace Varnok;

/// <summary>Everybody for himself.</summary>
public class DeathmatchProcessor : GameRulesBase;
