namespace Varnok.UI;

/// <summary>What there is to do. It shows and closes; what is on it comes from its template. No game uses it.</summary>
public class WindowQuestsPentrix : Window;
