using Varnok.Engine;

namespace Varnok.Tests;

/// <summary>Writes down which pages open when, and when the player chose a family.</summary>
internal sealed class Chronicle : ISubscriber
{
    private static readonly Page[] Celebrations = [Page.NewResearch, Page.NewEpoch, Page.LevelUp];
    private static readonly Page[] Offers = [Page.VIP, Page.RemoveAds, Page.RateUs];

    private readonly List<(double Time, Page Page)> _pages = [];
    private bool _hasChosen;

    public Chronicle() => ExtensionsBase.AddSubscriber(StaticType.UI, this);

    public string Description { get; set; } = "";

    /// <summary>What followed each choice of a family.</summary>
    public List<Page> AfterChoices { get; } = [];

    /// <summary>Offers that came less than a minute after a celebration.</summary>
    public IEnumerable<(double Time, Page Page)> RudeOffers =>
        _pages.Where(offer => Offers.Contains(offer.Page) && _pages.Exists(joy => Celebrations.Contains(joy.Page) && offer.Time - joy.Time is >= 0 and < 60));

    public void Reaction(Message message, object?[] parameters)
    {
        _hasChosen |= message == Message.SelectBranch;
        if (message != Message.SetPage || parameters.Get<Page>() is Page.Base or Page.CharacterMessage) return;
        _pages.Add((World.Current.Time.Now, parameters.Get<Page>()));
        if (_hasChosen) AfterChoices.Add(parameters.Get<Page>());
        _hasChosen = false;
    }
}
