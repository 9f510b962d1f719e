namespace Varnok.Tests;

/// <summary>Writes down the messages that it hears and then does what the test asks for.</summary>
public sealed class Listener(string name = "listener", Action<Message, object?[]>? then = null) : ISubscriber
{
    public List<(Message Message, object?[] Parameters)> Heard { get; } = [];

    public IEnumerable<Message> Messages => Heard.Select(static heard => heard.Message);

    public string Description { get; set; } = name;

    public void Reaction(Message message, object?[] parameters)
    {
        Heard.Add((message, parameters));
        then?.Invoke(message, parameters);
    }
}
