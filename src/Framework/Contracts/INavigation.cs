namespace Varnok;

/// <summary>Finds ways for bots.</summary>
public interface INavigation
{
}
