using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Varnok;
using Varnok.Engine;

namespace UTTools;

/// <summary>Turns a written page into the text that is shown and the places of its pictures, links and lines.</summary>
internal sealed partial class PageParser(UTTextBox box)
{
    /// <summary>A blank at which no line breaks: it keeps the room of a picture and holds it to its caption.</summary>
    private const char Room = '\u00A0';

    private readonly StringBuilder _text = new();
    private readonly List<Command> _commands = [];

    /// <summary>Lays a page out for the box as it is now. The page itself stays as it was written.</summary>
    public UTTextBoxPage Parse(UTTextBoxPage page)
    {
        var written = page.Text.Translate().Replace("\\n", "\n", StringComparison.Ordinal);
        if (box.useSeparators) written = written.Replace("\n\n", "\n{-}\n", StringComparison.Ordinal);
        if (box.useQuotesColor) written = Quoted().Replace(written, match => Colored(match.Value, box.quotesColor));
        Read(written);

        var text = _text.ToString();
        var layout = TextLayout.Build(text, box.textLabel!.Look, box.textLabel.Rect.Size.X);
        var images = new List<UTTextBoxImage>();
        var links = new List<UTTextBoxLink>();
        var separators = new List<int>();
        foreach (var command in _commands)
        {
            var caret = layout.Caret(command.Start);
            if (command.IsSeparator) separators.Add((int)-caret.Center.Y);
            if (command.Image.Length > 0) images.Add(new UTTextBoxImage(command.Image, new Vector2(caret.Min.X, -caret.Center.Y)));
            if (command.Link.Length > 0) AddAreas(layout, command, links);
        }

        return new UTTextBoxPage(page.ID, page.Title.Translate(), text, page.TitleImage, images, links).SetSeparators(separators);
    }

    /// <summary>Takes the groups out of the text and remembers where each stood.</summary>
    private void Read(string written)
    {
        var at = 0;
        while (written.IndexOf('{', at) is var open and >= 0 && written.IndexOf('}', open) is var close and >= 0)
        {
            _text.Append(written, at, open - at);
            var parts = written[(open + 1)..close].Split(',');
            var start = _text.Length;
            if (parts is ["-"])
            {
                _commands.Add(new Command("", "", start, start, IsSeparator: true));
            }
            else
            {
                var (image, caption, link) = (parts[0], (parts.ElementAtOrDefault(1) ?? "").Translate(), parts.ElementAtOrDefault(2) ?? "");
                if (image.Length > 0) _text.Append(box.SpacesInImage(1));
                _text.Append(parts.Length > 2 ? Styled(caption) : caption);
                _commands.Add(new Command(image, link, start, _text.Length, IsSeparator: false));
            }

            at = close + 1;
        }

        _text.Append(written, at, written.Length - at);
    }

    private void AddAreas(TextLayout layout, Command link, List<UTTextBoxLink> links)
    {
        var height = box.textLabel!.Size + box.linkOversize + 4;
        for (var i = layout.LineOf(link.Start); i < layout.Lines.Length && layout.Lines[i].Start < link.End; i++)
        {
            var line = layout.Lines[i];
            var from = layout.Caret(Math.Max(link.Start, line.Start)).Min.X;
            var to = link.End >= line.End ? line.Box.Max.X : layout.Caret(link.End).Min.X;
            if (to > from) links.Add(new UTTextBoxLink(link.Link, new Vector2(from, -line.Box.Center.Y), new Vector2(to - from, height)));
        }
    }

    private string Styled(string caption)
    {
        if (box.useLinksColor) caption = Colored(caption, box.linksColor);
        return box.useLinksItalic ? $"<i>{caption}</i>" : caption;
    }

    private static string Colored(string text, Color color) => $"{UTToolBox.ColorToString(color)}{text}</color>";

    /// <summary>As many blanks as a picture of this width needs, with a little air.</summary>
    public static string RoomFor(float width, in TextStyle style)
    {
        var blank = TextLayout.Build(Room.ToString(), style).Size.X;
        return new string(Room, Math.Max(1, (int)MathF.Ceiling(width / MathF.Max(blank, 1))));
    }

    [GeneratedRegex("\"\\S+\"")]
    private static partial Regex Quoted();

    /// <summary>A group of the text, with the letters that it became.</summary>
    private sealed record Command(string Image, string Link, int Start, int End, bool IsSeparator);
}
