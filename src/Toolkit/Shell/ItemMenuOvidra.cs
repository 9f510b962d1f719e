using Varnok.Engine;
using Varnok.LORRISH;

namespace Varnok.UI.OVIDRA;

/// <summary>What the menu offers.</summary>
public enum OvidraMenu
{
    None = 0,
    Training = 1,
    Towers = 2,
    Statistics = 3,
    Achievements = 4,
    Options = 5,
    Empty = 6,
}

/// <summary>A tile of the menu. Its press opens the pages of its kind, or the settings; the empty one is only there to be looked at.</summary>
public class ItemMenuOvidra : ItemOvidra
{
    public Text? text;

    /// <summary>What is to be found there, in a few words.</summary>
    public Text? note;

    public Image? ground;
    public Image? sign;
    public Button? button;

    /// <summary>How the tiles look.</summary>
    public List<MenuLook> looks = [];

    private OvidraMenu _kind;

    public override UIItemType ItemType => UIItemType.ItemMenu;

    public override void Initialize(params object?[] parameters)
    {
        base.Initialize(parameters);
        _kind = parameters.Get<OvidraMenu>();
        Translate();
        if (looks.Find(look => look.kind == _kind) is { } look)
        {
            ground?.Color = look.color;
            sign?.Sprite = look.sign;
        }

        var isEmpty = _kind == OvidraMenu.Empty;
        text?.Object.SetActive(!isEmpty);
        note?.Object.SetActive(!isEmpty);
        button?.Enabled = !isEmpty;
    }

    public override void Init()
    {
        base.Init();
        button.OnPress(Open);
        GetComponent<LocalizatorStyled>()?.Changed += Translate;
        Follow(GetDatas<DataOvidra>(ReferenceType.Ovidra), Translate);
    }

    private void Translate()
    {
        text?.Value = ("menu_item_" + _kind.TextId()).Translate();
        note?.Value = GetDatas<DataOvidra>(ReferenceType.Ovidra)?.StationOf(_kind.TextId()) is { } station && DataOvidra.Place(station) is var (number, total)
            ? DataOvidra.IsFinished(station) ? "menu_finished".Translate() : "menu_riddle".Translate().Format(number, total)
            : ("menu_note_" + _kind.TextId()).Translate();
    }

    private void Open()
    {
        if (_kind == OvidraMenu.Options) Pages.Open(Page.Settings);
        else Pages.Open(Page.Levels, _kind.TextId(), ground?.Color);
    }

    /// <summary>Colour and sign of one kind of tile.</summary>
    public sealed class MenuLook
    {
        public OvidraMenu kind;
        public Color color = Color.White;
        public Sprite? sign;
    }
}

internal static class OvidraMenuNames
{
    /// <summary>The kind as texts and pages name it.</summary>
    [System.Diagnostics.CodeAnalysis.SuppressMessage("Globalization", "CA1308", Justification = "ids are written in lower case")]
    public static string TextId(this OvidraMenu kind) => kind.ToString().ToLowerInvariant();
}
