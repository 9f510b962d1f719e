using Varnok.Engine;

namespace Varnok;

/// <summary>A page of the shell. Its title and text are found by its id, unless the row names others.</summary>
public class ReferencePage : Reference, IFilled
{
    /// <summary>A reader who leaves from here, or from the pages behind it, finds it again on the next visit.</summary>
    public bool isStation;

    /// <summary>A station that ends a chapter and is no riddle.</summary>
    public bool isSign;

    /// <summary>Who leaves from here finds the next station on the next visit, not the riddle that is solved.</summary>
    public bool isSolved;

    /// <summary>The whole page where it has nothing but links, as in a puzzle with a page for each position: it reads alike in all languages.</summary>
    public string links = "";

    /// <summary>What lies behind the pictures from this station on; where none is named, the colour of the menu's tile stays.</summary>
    public Color? tint;

    /// <summary>Stations of older books whose place this one took: who stopped there goes on here.</summary>
    public List<string> replaces = [];

    public void OnFilled()
    {
        if (name.Length == 0) name = $"page_{id}_title";
        if (description.Length == 0 && links.Length == 0) description = $"page_{id}_text";
    }
}

/// <summary>All that can be read in the shell.</summary>
public class ReferenceOvidra() : ReferenceTable<ReferencePage>(ReferenceType.Ovidra);

/// <summary>The design tables of the shell.</summary>
public class ReferencesContainerOvidra : ReferencesContainerBase
{
    public ReferenceRanks? ranks;
    public ReferenceOvidra? ovidra;
}
