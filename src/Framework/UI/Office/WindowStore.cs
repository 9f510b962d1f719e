using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The office's store. An order is filled by one button; on every other page there is the one to cancel. No game uses it.</summary>
public class WindowStore : Window
{
    public Button? autoButton;
    public Button? cancelButton;

    public override void Init()
    {
        base.Init();
        autoButton.OnPress(() => Close());
        cancelButton.OnPress(() => Close());
    }

    public override void AfterShow(object?[] parameters)
    {
        var ordering = parameters.Get<Page>() == Page.Order;
        autoButton?.Object.SetActive(ordering);
        cancelButton?.Object.SetActive(!ordering);
        base.AfterShow(parameters);
    }
}
