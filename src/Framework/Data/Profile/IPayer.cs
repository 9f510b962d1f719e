namespace Varnok;

/// <summary>The side that pays prices and receives rewards.</summary>
public interface IPayer
{
    long GetDependence(ReferenceType type, string id);

    T? GetDatas<T>(ReferenceType type) where T : class;
}
