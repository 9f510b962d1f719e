using UTTools;
using Varnok.Engine;

namespace Varnok.UI.OVIDRA;

/// <summary>Shows pages to read. The request names the first one.</summary>
public class WindowPagesOvidra : WindowOvidra
{
    public UTTextBox? tBox;

    /// <summary>Leads to the page before; hidden on the first one.</summary>
    public Button? buttonBack;

    public override void Init()
    {
        base.Init();
        if (tBox == null || buttonBack == null) return;
        buttonBack.Click += tBox.Back;
        tBox.PageChanged += () => buttonBack.Object.SetActive(tBox.stack.Count > 1);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Str() is { } page) tBox?.SetPage(page);
    }
}
