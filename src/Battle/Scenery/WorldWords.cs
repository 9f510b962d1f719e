using Varnok.Engine;

namespace Varnok;

/// <summary>Writes a text in the player's language on a sign in the world.</summary>
public class WorldWords : VelmoreBase, ISubscriber
{
    [ContentKey("text")]
    public string text = "";

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.TranslateAll) Write();
    }

    protected override void OnStart()
    {
        Listen(StaticType.Localization);
        Write();
    }

    private void Write() => GetComponent<WorldText>()?.Value = text.Translate();
}
