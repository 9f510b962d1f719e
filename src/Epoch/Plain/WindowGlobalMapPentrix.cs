namespace Varnok.UI;

/// <summary>A map of the whole world. It shows and closes; what is on it comes from its template. No game uses it.</summary>
public class WindowGlobalMapPentrix : Window;
