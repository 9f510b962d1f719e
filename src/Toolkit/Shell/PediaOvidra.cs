/*
 * Looks the id up in the shell's reference table and builds a new text box page from the row, its
 * links replacing the description unless empty; an unknown id gives null and false.
 */
using System.Diagnostics.CodeAnalysis;
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Gives the text box the pages of the shell's table.</summary>
public class PediaOvidra : UTPedia
{
    public override bool GetPediaItem(string id, [NotNullWhen(true)] out UTTextBoxPage? page)
    {
        page = GetRefs<ReferenceOvidra>(ReferenceType.Ovidra)?.ItemsDict.GetValueOrDefault(id) is ReferencePage row
            ? new UTTextBoxPage(id, row.Name, row.links.Length > 0 ? row.links : row.Description, ResourcesLoader?.Load<Sprite>(row.Icon))
            : null;
        return page != null;
    }
}
