namespace Varnok.UI;

/// <summary>One order of the office. It shows and closes; what is on it comes from its template. No game uses it.</summary>
public class WindowOrder : Window;
