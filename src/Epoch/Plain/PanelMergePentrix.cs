namespace Varnok.UI.PENTRIX;

/// <summary>Marks the part of a screen where creatures merge. No game uses it.</summary>
public class PanelMergePentrix : UIBase;
