namespace Varnok;

/// <summary>How a long list saves work.</summary>
public enum OptimazingType
{
    None = 0,

    /// <summary>Only rows in sight are active.</summary>
    TypeA = 1,
    TypeB = 2,
}
