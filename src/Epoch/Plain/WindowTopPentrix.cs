namespace Varnok.UI;

/// <summary>The best players. It shows and closes; what is on it comes from its template.</summary>
public class WindowTopPentrix : Window;
