namespace Varnok.Engine;

/// <summary>One fault in a content file, with its place.</summary>
public readonly record struct ContentError(string File, int Line, string Text)
{
    public override string ToString() => Line > 0 ? $"{File}:{Line}: {Text}" : $"{File}: {Text}";
}
