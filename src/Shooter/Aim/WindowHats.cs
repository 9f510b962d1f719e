using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>All hats side by side: the player puts one on that he has won, and hears how to win the others.</summary>
public class WindowHats : Window
{
    public List<HatCard> cards = [];

    /// <summary>The name of the one that was touched last, and how it is won.</summary>
    public Text? about;

    /// <summary>How many of them the player has.</summary>
    public Text? count;

    private ReferenceHatKelbrin? _touched;

    public override void Init()
    {
        base.Init();
        foreach (var (card, hat) in cards.Zip(Hats.All))
        {
            card.Hat = hat;
            card.button.OnPress(() => Touch(hat));
        }
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _touched = null;
        Fill();
    }

    /// <summary>Writes everything, also after a change of the language.</summary>
    public void Fill()
    {
        foreach (var card in cards) card.Show();
        var hats = Hats.All.Where(static hat => hat.skin.Length > 0).ToList();
        count?.Value = $"{hats.Count(Hats.Owns)}/{hats.Count}";
        about?.Value = (_touched ?? Hats.Worn) is { } hat ? Hats.Owns(hat) ? hat.name.Translate() : "aim_about".Translate().Format(hat.name.Translate(), Way(hat)) : "";
    }

    /// <summary>How one gets it.</summary>
    private static string Way(ReferenceHatKelbrin hat)
    {
        if (hat.stars > 0) return "aim_locked_stars".Translate().Format(hat.stars);
        if (hat.level.Length > 0) return "aim_hat_level".Translate().Format((ExtensionsBase.GetRef<ReferenceLevelKelbrin>(ReferenceType.Scenes, hat.level)?.order ?? 0) + 1);
        var storm = ExtensionsBase.GetRef<ReferenceStormKelbrin>(ReferenceType.Stages, hat.storm);
        return "aim_hat_storm".Translate().Format(storm?.goal, (storm?.name).Translate());
    }

    private void Touch(ReferenceHatKelbrin hat)
    {
        _touched = hat;
        if (Hats.Owns(hat)) Hats.Wear(hat);
        Fill();
    }
}
