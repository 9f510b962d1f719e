namespace Varnok.Engine;

/// <summary>Content that cannot be used, with every fault that was found in it.</summary>
public sealed class ContentException(params IReadOnlyList<ContentError> errors) : Exception(string.Join('\n', errors))
{
    public ContentException(string file, int line, string text) : this(new ContentError(file, line, text)) { }

    public IReadOnlyList<ContentError> Errors { get; } = errors;
}
