namespace Varnok;

/// <summary>The service that leads the bots.</summary>
public interface IAIDispacther
{
    /// <summary>Names for bots.</summary>
    List<string> Nicks { get; }
}
