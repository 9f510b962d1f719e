namespace Varnok.INTERACTIVES;

/// <summary>Opens a page for whoever uses the object.</summary>
public class InteractiveReactorSetPage : InteractiveReactor
{
    public Page page = Page.GlobalMap;

    public override void Use(int playerId)
    {
        base.Use(playerId);
        Pages.Open(page);
    }
}
