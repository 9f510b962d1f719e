namespace Varnok;

/// <summary>A condition: whether it is met, how far along it is, and what to show of it.</summary>
public interface IRequirement
{
    string Id { get; }

    /// <summary>True for a placeholder that asks nothing.</summary>
    bool IsNull { get; }

    string Icon { get; }
    string Description { get; }

    string Text(IPayer payer);

    bool Check(IPayer payer);

    double Count(IPayer payer);

    /// <summary>How far along it is, as a share.</summary>
    double Percent(IPayer payer);

    /// <summary>Starts it afresh, where it has a start.</summary>
    void Update(IPayer payer);
}
