namespace Varnok;

/// <summary>The games that can compare their progress with a server copy.</summary>
public enum ProjectName
{
    None = 0,
    Dovecrest = 1,
}
