namespace Varnok.UI;

/// <summary>Doubled earnings. It shows and closes; what is on it comes from its template. No game uses it.</summary>
public class WindowDoubleEarningsPentrix : Window;
