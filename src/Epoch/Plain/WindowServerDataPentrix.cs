namespace Varnok.UI;

/// <summary>What a server tells. It shows and closes; what is on it comes from its template. No game uses it.</summary>
public class WindowServerDataPentrix : Window;
