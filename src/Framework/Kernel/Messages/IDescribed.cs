namespace Varnok;

/// <summary>Has a text that names it in log lines.</summary>
public interface IDescribed
{
    string Description { get; set; }
}
