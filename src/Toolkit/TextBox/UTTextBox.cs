using System.Text.RegularExpressions;
using Varnok;
using Varnok.Engine;
using Varnok.UI.OVIDRA;

namespace UTTools;

/// <summary>
/// Shows pages with a title, a picture, and a text in which small pictures, links and lines across may lie. It remembers
/// the way of the reader. Its view has the widgets "Title", "Text", "Image" and "Background".
/// </summary>
public partial class UTTextBox : ItemOvidra
{
    /// <summary>What slides in when the box is set up.</summary>
    public RectTransform? main;

    /// <summary>A view that takes the pointer over a link, and one for each line across.</summary>
    public Template? linkPrefab;
    public Template? separatorPrefab;

    public Text? textLabel;
    public Text? titleLabel;

    public bool useNumbersColor;
    public Color numbersColor = Color.White;
    public bool useLinksItalic;
    public bool useLinksColor;
    public Color linksColor = Color.White;
    public bool useImagesColor;
    public Color imagesColor = Color.White;
    public bool useQuotesColor;
    public Color quotesColor = Color.White;

    /// <summary>Added to the height of the links' places.</summary>
    public int linkOversize;

    /// <summary>Draws a line across wherever the text has an empty line.</summary>
    public bool useSeparators;

    public float delayBeforeChangingTitle;
    public float delayBeforeChangingText;

    private readonly List<UTView> _linksConts = [];
    private readonly Dictionary<string, UTTextBoxPage> _pages = [];
    private readonly List<string> _stack = [];
    private RectTransform? _imagesParent;
    private RectTransform? _linksParent;
    private RectTransform? _separatorsParent;
    private string? _spacesInImage;

    /// <summary>Another page shows, or the same one again.</summary>
    public event Action? PageChanged;

    public override UIItemType ItemType => UIItemType.ItemTextBox;

    /// <summary>The page that shows, laid out.</summary>
    public UTTextBoxPage? currentPage { get; private set; }

    /// <summary>Ids of the pages on the reader's way, the present one last.</summary>
    public IReadOnlyList<string> stack => _stack;

    /// <summary>Side of a picture within the text.</summary>
    public float ImageSize => TextSize - 4;

    public float TextSize => textLabel?.Size ?? 0;

    public override void Init()
    {
        base.Init();
        if (textLabel == null) return;
        _imagesParent = Layer("Images", 0);
        _linksParent = Layer("Links", 0);
        _separatorsParent = Layer("Separators", 1);
    }

    /// <summary>Begins a new way with a page.</summary>
    public void SetPage(string pageID)
    {
        _stack.Clear();
        _SetPage(pageID);
    }

    /// <summary>Goes on to a page: one that was shown already, or what the game's pedia knows. An unknown id changes nothing.</summary>
    public void _SetPage(string pageID)
    {
        if (_pages.TryGetValue(pageID, out var page) || ExtensionsBase.Instance<IPedia>(StaticType.Pedia)?.GetPediaItem(pageID, out page) == true) SetPage(page!, true);
    }

    public void NewPage(UTTextBoxPage element) => SetPage(element, true);

    /// <summary>Shows a page as it was written. It is laid out each time, for the language and the width of the moment.</summary>
    public void SetPage(UTTextBoxPage page, bool addToStack)
    {
        if (addToStack)
        {
            _pages[page.ID] = page;
            _stack.Add(page.ID);
        }

        OnPageChanged(page.ID);
        UTDebug.Log(DebugType.Temp, "SetPage {0}", page.ID);
        ClearContent();
        var shown = currentPage = ParsePage(page);
        var text = useNumbersColor ? UTToolBox.ColorText(shown.Text, numbersColor) : shown.Text;
        Later(delayBeforeChangingTitle, () =>
        {
            View?.SetWidget("Title", shown.Title);
            OnTitleChanged();
        });
        Later(delayBeforeChangingText, () =>
        {
            View?.SetWidget("Text", text);
            OnTextChanged((int)TextHeight);
        });
        View?.SetWidget("Image", shown.TitleImage, false);
        CreateImages(shown.Images);
        CreateLinks(shown.Links);
        CreateSeparators(shown.Separators);
        AfterPageChanged(page.ID, (int)TextHeight);
        PageChanged?.Invoke();

        void Later(float delay, Action action) => DelayedAction(delay, () =>
        {
            if (currentPage == shown) action();
        });
    }

    /// <summary>Back to the page before, if there was one.</summary>
    public void Back()
    {
        if (_stack.Count < 2) return;
        _stack.RemoveAt(_stack.Count - 1);
        SetPage(_pages[_stack[^1]], false);
    }

    /// <summary>Empties the box and forgets all pages.</summary>
    public void Clear()
    {
        ClearContent();
        _pages.Clear();
        _stack.Clear();
        currentPage = null;
        View?.SetWidget("Title", "");
        View?.SetWidget("Image", UTToolBox.GetEmptySprite(), false);
        View?.SetWidget("Text", "");
    }

    /// <summary>Takes away pictures, links and lines of the page that shows.</summary>
    public void ClearContent()
    {
        if (_imagesParent != null)
            foreach (var picture in _imagesParent.Object.Children) picture.Destroy();
        foreach (var view in _linksConts)
        {
            view.Destroy();
            view.Object.Destroy();
        }

        _linksConts.Clear();
    }

    /// <summary>The text that shows, with the places of what lies in it.</summary>
    public UTTextBoxPage ParsePage(UTTextBoxPage element) => new PageParser(this).Parse(element);

    /// <summary>Writes a group as a page's text has it.</summary>
    public static string GetCommand(string image, string text, string link, bool textToUpper)
    {
        var caption = text.Translate();
        if (textToUpper) caption = caption.ToUpper(DeviceText.Culture);
        return $"{{{image}{(text.Length > 0 || link.Length > 0 ? "," + caption : "")}{(link.Length > 0 ? "," + link : "")}}}";
    }

    /// <summary>Width of a text on one line, as it is styled or with its tags taken out.</summary>
    public int GetTextLength(string text, bool untag)
    {
        if (textLabel == null) return 0;
        return (int)TextLayout.Build(untag ? Tag().Replace(text.TrimEnd(), "") : text, textLabel.Look).Size.X;
    }

    /// <summary>Blanks that keep the room of a picture.</summary>
    public string SpacesInImage(float imagePercent) =>
        _spacesInImage ??= textLabel == null ? "" : PageParser.RoomFor(ImageSize * 1.2f * imagePercent, textLabel.Look);

    /// <summary>A page is about to show.</summary>
    protected virtual void OnPageChanged(string pageID) { }

    /// <summary>A page shows; its title and text may still come.</summary>
    protected virtual void AfterPageChanged(string pageID, int textHeight) { }

    protected virtual void OnTextChanged(int textHeight) { }

    protected virtual void OnTitleChanged() { }

    private float TextHeight => currentPage == null || textLabel == null ? 0 : TextLayout.Build(currentPage.Text, textLabel.Look, textLabel.Rect.Size.X).Size.Y;

    private void CreateImages(List<UTTextBoxImage> images)
    {
        foreach (var image in images)
        {
            if (!UTToolBox.GetResourceSprite(image.tag, out var sprite)) continue;
            var picture = new SceneObject(image.tag, _imagesParent!.Object, rect: true).AddComponent<Image>();
            picture.Sprite = sprite;
            picture.RaycastTarget = false;
            picture.PreserveAspect = true;
            if (useImagesColor) picture.Color = imagesColor;
            picture.Rect.Size = new(ImageSize);
            Place(picture.Rect, image.position.X, image.position.Y);
        }
    }

    private void CreateLinks(List<UTTextBoxLink> links)
    {
        for (var i = 0; i < links.Count; i++)
        {
            if (Create(linkPrefab, _linksParent!, "Link", i) is not { } view) return;
            view.Rect.Size = links[i].size;
            Place(view.Rect, links[i].position.X, links[i].position.Y);
            view.GetSet(UIAnimationEvent.Open)?.puppet = true;
            view.OnViewEvent += ViewEventHandler;
            // The keyboard presses buttons.
            view.GetComponent<Button>()?.Click += () => Open(view);
        }
    }

    private void CreateSeparators(List<int> separators)
    {
        for (var i = 0; i < separators.Count; i++)
        {
            if (Create(separatorPrefab, _separatorsParent!, "Separator", i) is not { } view) return;
            view.Rect.AnchoredPosition = new(0, -separators[i]);
            view.PlayAnimation(UIAnimationEvent.Open);
        }
    }

    /// <summary>A press on a link opens its page.</summary>
    private void ViewEventHandler(UTView view, ViewEvent e)
    {
        if (e == ViewEvent.MouseDown) Open(view);
    }

    private void Open(UTView link)
    {
        if (link.IsDestroyed || currentPage == null) return;
        var tag = currentPage.Links[link.index].tag;
        ExtensionsBase.Reaction(StaticType.UI, Message.TextBoxLink, UTParams.New(tag));
        _SetPage(tag);
    }

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();

    private UTView? Create(Template? prefab, RectTransform layer, string name, int index)
    {
        if (prefab?.Create<UTView>(layer.Object) is not { } view || View == null) return null;
        view.Object.Name = name + index;
        view.index = index;
        view.SetParent(View);
        View.AddChild(view, layer);
        _linksConts.Add(view);
        return view;
    }

    private static void Place(RectTransform rect, float x, float y)
    {
        rect.Pivot = new(0, 0.5f);
        rect.AnchoredPosition = new(x, -y);
    }

    /// <summary>A line along the text's upper edge, or only its left corner, from which places are counted.</summary>
    private RectTransform Layer(string name, float right)
    {
        var rect = new SceneObject(name, textLabel!.Object, rect: true).Rect;
        rect.AnchorMin = new(0, 1);
        rect.AnchorMax = new(right, 1);
        rect.SizeDelta = new(0, 0);
        return rect;
    }
}
