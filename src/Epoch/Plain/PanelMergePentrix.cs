namespace Varnok.UI.PENTRIX;

/// <summary>Marks the part of a screen where creatures merge.</summary>
public class PanelMergePentrix : UIBase;
