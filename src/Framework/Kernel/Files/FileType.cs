namespace Varnok;

/// <summary>Files with a fixed place that are no player collection.</summary>
public enum FileType
{
    None = 0,
    Profile = 1,
    Localization = 2,
}
