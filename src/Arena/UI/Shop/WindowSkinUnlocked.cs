using System.Diagnostics.CodeAnalysis;
using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>A look or an effect is the player's now.</summary>
public class WindowSkinUnlocked : Window
{
    public Image? skinIcon;
    public Text? skinName;
    public Text? title;

    /// <summary>Puts it on at once.</summary>
    public Button? useButton;
    public Text? useText;

    private DataObjectHaslow? _thing;

    public override void Init()
    {
        base.Init();
        useButton.OnPress(Use);
    }

    /// <summary>The page is shared with windows that show other things.</summary>
    public override void Reaction(Message message, object?[] parameters) =>
        base.Reaction(message, message == Message.SetPage && parameters.Get<DataObjectHaslow>() == null ? [Page.None] : parameters);

    [SuppressMessage("Globalization", "CA1308", Justification = "text keys are written in lower case")]
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _thing = parameters.Get<DataObjectHaslow>();
        if (_thing?.Reference is not { } row) return;
        useText?.Value = (_thing is DataUnitHaslow ? "wear_it" : "shop_use").Translate();
        title?.Value = $"{row.Type}_{row.objectGroup}_unlocked".ToLowerInvariant().Translate();
        skinIcon.Show(row.Icon);
        skinName?.Value = row.Name.Translate();
    }

    private void Use()
    {
        if (_thing != null) GetDatas<DataObjectsHaslow>(_thing.Type)?.SetCurrent(_thing);
        Close();
    }
}
