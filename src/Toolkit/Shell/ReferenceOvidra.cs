using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A page of the shell. Its title and text are found by its id, unless the row names others.</summary>
public class ReferencePage : Reference, IFilled
{
    /// <summary>A reader who leaves from here, or from the pages behind it, finds it again on the next visit.</summary>
    public bool isStation;

    /// <summary>Who leaves from here finds the next station on the next visit, not the riddle that is solved.</summary>
    public bool isSolved;

    /// <summary>The whole page where it has nothing but links, as in a puzzle with a page for each position: it reads alike in all languages.</summary>
    public string links = "";

    /// <summary>What can be tapped in the picture.</summary>
    public List<PageSpot> spots = [];

    /// <summary>Is played in the picture, in place of fixed spots.</summary>
    public PagePuzzle? puzzle;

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

/// <summary>A thing in a page's picture that leads on. The picture is 128 wide and high, counted from its upper left corner.</summary>
public sealed class PageSpot
{
    public const float PictureSize = 128;

    /// <summary>Its middle.</summary>
    public Vector2 place;

    public Vector2 size;
    public string page = "";

    /// <summary>What is seen there, unless the page's own picture shows it. Without a page it is only looked at.</summary>
    public string picture = "";
}

/// <summary>All that can be read in the shell.</summary>
public class ReferenceOvidra() : ReferenceTable<ReferencePage>(ReferenceType.Ovidra);

/// <summary>The design tables of the shell.</summary>
public class ReferencesContainerOvidra : ReferencesContainerBase
{
    public ReferenceRanks? ranks;
    public ReferenceOvidra? ovidra;
}
