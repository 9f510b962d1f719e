using Varnok.Engine;

/// <summary>Marks the object that will own a solitaire player's records.</summary>
public class ProfilePieces : Component;
