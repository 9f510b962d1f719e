namespace Varnok.UI.TANVEL;

/// <summary>A place for a list of the best, which the game does not have yet. No game uses it.</summary>
public class WindowTopAmbrel : Window
{
    public void UpdateInfo() { }
}
