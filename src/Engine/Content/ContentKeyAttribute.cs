namespace Varnok.Engine;

/// <summary>
/// Marks a text or number that names something: a text style, a text of the game, a sound. Content that names what does
/// not exist is then reported with its line. What each kind knows is told to <see cref="ContentKeys"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Parameter)]
public class ContentKeyAttribute(string kind) : Attribute
{
    public string Kind => kind;
}
