namespace Varnok;

/// <summary>Whether the first lessons are over. No game uses it.</summary>
public interface ITutorial
{
    bool IsComplete { get; set; }
}
