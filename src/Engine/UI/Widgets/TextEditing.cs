using System.Globalization;

namespace Varnok.Engine;

/// <summary>A line of text with a caret and a selection, and what keys do to it.</summary>
internal sealed class TextEditing
{
    public string Text { get; private set; } = "";
    public int Caret { get; private set; }

    /// <summary>The selection's other end; at the caret if nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);
    public string Selected => Text[Start..End];

    public void Set(string text)
    {
        Text = text;
        MoveTo(text.Length, false);
    }

    public void MoveTo(int index, bool select)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (!select) Anchor = Caret;
    }

    public void SelectAll()
    {
        Anchor = 0;
        Caret = Text.Length;
    }

    public void SelectWord(int index)
    {
        Anchor = WordStart(Math.Min(index + 1, Text.Length));
        Caret = WordEnd(Anchor);
    }

    /// <summary>One letter or word to a side; without Shift, a selection is left at that side.</summary>
    public void Step(bool right, bool word, bool select)
    {
        if (!select && !word && Start != End) MoveTo(right ? End : Start, false);
        else MoveTo(Neighbour(right, word), select);
    }

    public void Replace(string with)
    {
        var start = Start;
        Text = string.Concat(Text.AsSpan(0, start), with, Text.AsSpan(End));
        MoveTo(start + with.Length, false);
    }

    /// <summary>Removes the selection, or a letter or word beside the caret.</summary>
    public void Delete(bool right, bool word)
    {
        if (Start == End) MoveTo(Neighbour(right, word), true);
        Replace("");
    }

    private int Neighbour(bool right, bool word)
    {
        if (word) return right ? WordEnd(Caret) : WordStart(Caret);
        if (right) return Caret + (Caret < Text.Length ? StringInfo.GetNextTextElementLength(Text, Caret) : 0);
        // Letters of several parts can only be told from the start.
        var at = 0;
        while (at < Caret)
        {
            var next = at + StringInfo.GetNextTextElementLength(Text, at);
            if (next >= Caret) break;
            at = next;
        }

        return at;
    }

    private int WordStart(int from)
    {
        while (from > 0 && !char.IsLetterOrDigit(Text[from - 1])) from--;
        while (from > 0 && char.IsLetterOrDigit(Text[from - 1])) from--;
        return from;
    }

    private int WordEnd(int from)
    {
        while (from < Text.Length && !char.IsLetterOrDigit(Text[from])) from++;
        while (from < Text.Length && char.IsLetterOrDigit(Text[from])) from++;
        return from;
    }
}
