using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>Tells of a new season.</summary>
public class WindowNewSeason : Window
{
    public Image? seasonIcon;
    public Button? tryButton;

    private DataPurchase? _purchase;

    public override void Init()
    {
        base.Init();
        tryButton.OnPress(OnTryClick);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _purchase = parameters.Get<DataPurchase>();
        seasonIcon.Show(_purchase?.Reference?.Icon);
    }

    private void OnTryClick()
    {
        Log.Error("Try button of New Season Not Implemented", this);
        Close();
    }
}
