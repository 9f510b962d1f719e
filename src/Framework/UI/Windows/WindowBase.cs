namespace Varnok;

/// <summary>A window without behaviour of its own. No game uses it.</summary>
public class WindowBase : Window;
