namespace Varnok;

/// <summary>Where a player can sign in. No game uses it.</summary>
public enum SocialNetwork
{
    None = 0,
    Facebook = 1,
}
