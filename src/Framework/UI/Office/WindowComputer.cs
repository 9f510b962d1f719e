namespace Varnok.UI;

/// <summary>The office's computer. It shows and closes; what is on it comes from its template.</summary>
public class WindowComputer : Window;
