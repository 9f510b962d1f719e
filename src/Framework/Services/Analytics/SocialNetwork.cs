namespace Varnok;

/// <summary>Where a player can sign in.</summary>
public enum SocialNetwork
{
    None = 0,
    Facebook = 1,
}
