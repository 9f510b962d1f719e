namespace Varnok.UI;

/// <summary>A fault of the game. It shows and closes; what is on it comes from its template. No game uses it.</summary>
public class WindowErrorPentrix : Window;
