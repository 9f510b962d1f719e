namespace Varnok.UI;

/// <summary>An event that runs for a while. It shows and closes; what is on it comes from its template. No game uses it.</summary>
public class WindowEventPentrix : Window;
