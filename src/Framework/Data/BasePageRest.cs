using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Tells what opens by itself when it may: once the player has been on the base page for a moment. Right after the start
/// or the end of a window another one may be on its way, and would be covered.
/// </summary>
internal sealed class BasePageRest
{
    private const float Moment = 0.5f;

    private bool _isBase;

    /// <summary>To be told of every page that is shown.</summary>
    public void SetPage(Page page) => _isBase = page is Page.Base or Page.Main;

    public IEnumerator Wait()
    {
        for (var rest = 0f; rest < Moment; rest = _isBase ? rest + World.Current.Time.Delta : 0) yield return null;
    }
}
