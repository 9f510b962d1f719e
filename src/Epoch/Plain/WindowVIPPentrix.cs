namespace Varnok.UI;

/// <summary>What members have. It shows and closes; what is on it comes from its template. No game uses it.</summary>
public class WindowVIPPentrix : Window;
