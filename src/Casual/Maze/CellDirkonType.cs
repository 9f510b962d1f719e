namespace Varnok.DIRKON;

public enum CellDirkonType
{
    /// <summary>Plain floor.</summary>
    None = 0,

    /// <summary>Floor that must be painted.</summary>
    Key = 1,
}
