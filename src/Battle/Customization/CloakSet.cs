using Varnok.Engine;

namespace Varnok;

/// <summary>Things of the shop that are worn together, with a picture and a colour. No game uses it.</summary>
public class CloakSet : SenderComponent, ICloakSet
{
    public ShopEntity[] elements = [];
    public string setsIcon = "";
    public Color setsColor = Color.White;

    public ShopEntity[] ElementsSet
    {
        get => elements;
        set => elements = value;
    }

    public string SetsIcon
    {
        get => setsIcon;
        set => setsIcon = value;
    }

    public Color SetsColor
    {
        get => setsColor;
        set => setsColor = value;
    }
}
