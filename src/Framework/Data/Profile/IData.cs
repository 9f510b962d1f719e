namespace Varnok;

/// <summary>Marks the player's records.</summary>
public interface IData;
