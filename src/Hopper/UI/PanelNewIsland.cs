namespace Varnok.HASLOW;

/// <summary>The next stage begins.</summary>
public class PanelNewIsland : VENNIC.BlinkingInformer;
