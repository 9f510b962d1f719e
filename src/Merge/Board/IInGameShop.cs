namespace Varnok;

/// <summary>Marks the service that carries out purchases.</summary>
public interface IInGameShop;
