namespace Varnok.UI;

/// <summary>A map of the whole world. It shows and closes; what is on it comes from its template.</summary>
public class WindowGlobalMapPentrix : Window;
