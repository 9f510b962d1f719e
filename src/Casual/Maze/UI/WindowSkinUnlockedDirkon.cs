using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The player's stars have brought a new ball. He may roll on with it at once.</summary>
public class WindowSkinUnlockedDirkon : Window
{
    public Button? btnClose;
    public Button? btnTake;
    public Text? title;
    public Image? icon;

    private DataUnitDirkon? _ball;
    private Page _backTo;

    public override void Init()
    {
        base.Init();
        btnClose.OnPress(Leave);
        btnTake.OnPress(() =>
        {
            if (_ball != null) GetDatas<DataUnitsDirkon>(ReferenceType.Units)?.Current = _ball;
            Leave();
        });
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _backTo = parameters.Get<Page>(1);
        _ball = parameters.Get<DataUnitDirkon>();
        title?.Value = (_ball?.Reference?.Name).Translate();
        icon.Show(_ball?.Reference?.Icon);
    }

    private void Leave() => Pages.Open(_backTo == Page.None ? Page.Base : _backTo);
}
