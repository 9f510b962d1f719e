namespace Varnok.UI;

/// <summary>The office's shop. It shows and closes; what is on it comes from its template. No game uses it.</summary>
public class WindowShop : Window;
