using Varnok.Engine;

/// <summary>Marks the object that will own a solitaire player's records. No game uses it.</summary>
public class ProfilePieces : Component;
