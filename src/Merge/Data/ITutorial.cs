namespace Varnok;

/// <summary>Whether the first lessons are over.</summary>
public interface ITutorial
{
    bool IsComplete { get; set; }
}
