namespace Varnok;

/// <summary>Turns keys and touches into messages.</summary>
public interface IInput
{
}
