using System.Diagnostics.CodeAnalysis;
using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>A look or an effect is the player's now.</summary>
public class WindowSkinUnlocked : Window
{
    public Image? skinIcon;
    public Text? skinName;
    public Text? title;

    /// <summary>The page is shared with windows that show other things.</summary>
    public override void Reaction(Message message, object?[] parameters) =>
        base.Reaction(message, message == Message.SetPage && parameters.Get<DataObjectHaslow>() == null ? [Page.None] : parameters);

    [SuppressMessage("Globalization", "CA1308", Justification = "text keys are written in lower case")]
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<DataObjectHaslow>()?.Reference is not { } row) return;
        title?.Value = $"{row.Type}_{row.objectGroup}_unlocked".ToLowerInvariant().Translate();
        skinIcon.Show(row.Icon);
        skinName?.Value = row.Name.Translate();
    }
}
