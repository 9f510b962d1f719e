using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Tells that there is no video to watch. Both buttons lead back to where the player came from.</summary>
public class WindowNoAds : Window
{
    public Button? btnConfirm;
    public Button? btnCancel;
    public Text? text;

    public override void Init()
    {
        base.Init();
        btnConfirm?.Click += () => Close();
        btnCancel?.Click += () => Close();
    }
}
