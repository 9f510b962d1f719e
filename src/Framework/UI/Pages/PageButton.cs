using Varnok.Engine;

namespace Varnok;

/// <summary>Makes a plain button widget open a page, without feedback or sound. No game uses it.</summary>
public class PageButton : Component
{
    public Page page;

    protected override void OnStart()
    {
        if (GetComponent<Button>() is { } button) button.Click += () => Pages.Open(page);
    }
}
