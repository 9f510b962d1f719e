namespace Varnok.App;

/// <summary>A mistake of the caller, told in one sentence.</summary>
internal sealed class Fault(string sentence) : Exception(sentence);
