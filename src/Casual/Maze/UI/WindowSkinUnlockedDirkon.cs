using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Tells of a new ball and leads back to where the player was. No game uses it.</summary>
public class WindowSkinUnlockedDirkon : Window
{
    public Button? btnClose;

    private Page _backTo;

    public override void Init()
    {
        base.Init();
        btnClose.OnPress(() => Pages.Open(_backTo == Page.None ? Page.Base : _backTo));
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _backTo = parameters.Get<Page>(1);
    }
}
