using System.Diagnostics.CodeAnalysis;
using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>Looks and effects that are the player's now.</summary>
public class WindowSkinUnlocked : Window
{
    public Image? skinIcon;
    public Text? skinName;
    public Text? title;

    /// <summary>What came with the first one.</summary>
    public Image[] others = [];

    /// <summary>Puts the first one on at once.</summary>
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
        base.Reaction(message, message == Message.SetPage && parameters.Get<List<DataObjectHaslow>>() == null ? [Page.None] : parameters);

    [SuppressMessage("Globalization", "CA1308", Justification = "text keys are written in lower case")]
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        var news = parameters.Get<List<DataObjectHaslow>>() ?? [];
        _thing = news.FirstOrDefault();
        if (_thing?.Reference is not { } row) return;
        useText?.Value = (_thing is DataUnitHaslow ? "wear_it" : "shop_use").Translate();
        title?.Value = $"{row.Type}_{row.objectGroup}_unlocked".ToLowerInvariant().Translate();
        skinIcon.Show(row.Icon);
        skinName?.Value = string.Join(", ", news.Select(static thing => (thing.Reference?.Name).Translate()));
        for (var i = 0; i < others.Length; i++)
        {
            var other = news.ElementAtOrDefault(i + 1)?.Reference;
            others[i].Object.SetActive(other != null);
            others[i].Show(other?.Icon);
        }
    }

    private void Use()
    {
        if (_thing != null) GetDatas<DataObjectsHaslow>(_thing.Type)?.SetCurrent(_thing);
        Close();
    }
}
