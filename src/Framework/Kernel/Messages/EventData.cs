namespace Varnok;

/// <summary>A message that waits for its delivery.</summary>
public sealed class EventData(StaticType emitter, Message message, object?[] parameters)
{
    /// <summary>The service that receives the message.</summary>
    public StaticType Emitter { get; set; } = emitter;

    public Message Message { get; set; } = message;

    public object?[] Parameters { get; set; } = parameters;

    /// <summary>No window was open when the message was added.</summary>
    public bool FromMainScreen { get; init; }

    public void Send() => ExtensionsBase.Reaction(Emitter, Message, Parameters);
}
