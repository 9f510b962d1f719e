using Varnok.Engine;

namespace Varnok;

/// <summary>A cost or a gain: names a player's record and an amount, and is paid against the profile.</summary>
public interface IPrice
{
    int Level { get; }
    string Id { get; }

    /// <summary>Shown to the right of the amount, translated.</summary>
    string TextRight { get; }

    string TextLeft { get; }
    string Icon { get; }
    ReferenceType ResourceType { get; }
    string ResourceId { get; }
    Color Color { get; }

    string GetIcon(string type = "", string quality = "");

    /// <summary>Checks, reports and pays. Only an advertisement calls back, with its outcome.</summary>
    bool Pay(IPayer payer, Action<bool>? callback = null, long count = 1);

    /// <summary>Pays without a check.</summary>
    void Do(IPayer payer, Action<bool>? callback = null, long count = 1);

    bool Check(IPayer payer, long count = 1);

    string GetAmountString(IPayer payer);

    double GetAmount(IPayer payer, long count = 1);

    /// <summary>How many the payer can afford.</summary>
    long GetMaximumCount(IPayer payer);

    /// <summary>What paying this would grant, as plain rows.</summary>
    List<IPrice> RewardResult(IPayer payer, Action<bool>? callback = null, long count = 1);
}
