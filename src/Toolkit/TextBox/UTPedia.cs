using System.Diagnostics.CodeAnalysis;
using Varnok;

namespace UTTools;

/// <summary>Knows pages by their ids.</summary>
public interface IPedia
{
    bool GetPediaItem(string id, [NotNullWhen(true)] out UTTextBoxPage? page);
}

/// <summary>The service that the text box asks for pages that it has not shown yet.</summary>
public abstract class UTPedia : StaticBehaviour, IPedia
{
    public override StaticType StaticType => StaticType.Pedia;

    public abstract bool GetPediaItem(string id, [NotNullWhen(true)] out UTTextBoxPage? page);
}
