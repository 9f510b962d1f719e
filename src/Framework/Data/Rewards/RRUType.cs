namespace Varnok;

/// <summary>How a universal reward changes its record.</summary>
public enum RRUType
{
    Addition = 0,
    Multiplication = 1,
}
