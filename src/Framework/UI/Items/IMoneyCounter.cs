using Varnok.Engine;

namespace Varnok;

/// <summary>A counter on the screen to which gifts fly.</summary>
public interface IMoneyCounter
{
    DataResource? Resource { get; }

    /// <summary>What the counter says now.</summary>
    double Shown { get; }

    /// <summary>The picture at which gifts arrive.</summary>
    Transform Target { get; }

    /// <summary>Brings the counter up to date, unless it is held.</summary>
    void Catch();
}
