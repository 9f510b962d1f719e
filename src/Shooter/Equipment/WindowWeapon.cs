namespace Varnok.UI;

/// <summary>A frame beside the choice of weapons.</summary>
public class WindowWeapon : Window
{
    public override string Description
    {
        get => $"[WindowWeapon] {Object.Name}";
        set => Object.Name = value;
    }
}
