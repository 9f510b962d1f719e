namespace Varnok.UI;

/// <summary>What members have. It shows and closes; what is on it comes from its template.</summary>
public class WindowVIPPentrix : Window;
