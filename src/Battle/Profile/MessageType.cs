namespace Varnok;

/// <summary>Whether a message asks for something or answers with the same code.</summary>
public enum MessageType
{
    Request = 0,
    Answer = 1,
    Simple = 2,
}
