namespace Varnok;

/// <summary>A window without behaviour of its own.</summary>
public class WindowBase : Window;
