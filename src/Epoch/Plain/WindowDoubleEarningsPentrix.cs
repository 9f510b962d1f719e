namespace Varnok.UI;

/// <summary>Doubled earnings. It shows and closes; what is on it comes from its template.</summary>
public class WindowDoubleEarningsPentrix : Window;
