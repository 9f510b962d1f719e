namespace Varnok;

/// <summary>What hands do with a weapon. The names are those of the triggers in the hands' controllers.</summary>
public enum HandsAnimationType
{
    None = -1,
    Reload = 0,
    ReloadShell = 1,
    Fire = 2,
    Take = 3,
    Idle = 4,
    ReloadEmpty = 5,
}
