namespace Varnok;

/// <summary>Content with a number.</summary>
public interface IResource
{
    int ID { get; }
    string Path { get; }
}
