namespace Varnok.UI;

/// <summary>The best players. It shows and closes; what is on it comes from its template. No game uses it.</summary>
public class WindowTopPentrix : Window;
