namespace Varnok.App;

/// <summary>A line of a script that cannot be read, or whose expectation does not hold.</summary>
internal sealed class ScriptFault(string text) : Exception(text);
