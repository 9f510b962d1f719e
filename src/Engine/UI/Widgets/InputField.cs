using System.Numerics;

namespace Varnok.Engine;

/// <summary>A line that the player writes: caret, selection, clipboard, and keys that repeat.</summary>
public sealed class InputField : Selectable, IDrawable
{
    private const float CaretWidth = 3;
    private const double DoubleTap = 0.35;

    private readonly TextEditing _edit = new();
    private string _before = "";
    private double _blinkFrom;
    private double _lastDown = -1;
    private float _scroll;

    /// <summary>Told at every change, by the player or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>Told when the field gets the keyboard.</summary>
    public event Action? BeginEdit;

    /// <summary>Told when the field loses the keyboard.</summary>
    public event Action<string>? EndEdit;

    /// <summary>Told when the player presses Enter.</summary>
    public event Action<string>? Submit;

    /// <summary>Shows the text. Its parent is the visible part, usually with a <see cref="Clip"/>.</summary>
    public Text? Label { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public Text? Hint { get; set; }

    /// <summary>The target's picture while the field has the keyboard.</summary>
    public Sprite? FocusSprite { get; set; }

    /// <summary>The most characters that it takes; 0 is any number.</summary>
    public int CharacterLimit { get; set; }

    public InputKind Kind { get; set; }
    public bool ReadOnly { get; set; }

    public string Value
    {
        get => _edit.Text;
        set
        {
            value = Cut(value ?? "", 0);
            if (_edit.Text == value) return;
            _edit.Set(value);
            Show();
            if (!Object.IsBuilding) Changed?.Invoke(value);
        }
    }

    protected override Sprite? StateSprite => IsUsable && HasFocus ? FocusSprite : base.StateSprite;

    /// <summary>Gives the field the keyboard, with all of its text selected.</summary>
    public void Activate() => World.UI.Focus.Set(this, shown: true);

    /// <summary>Gives the field the keyboard, ready to write on.</summary>
    public void Continue()
    {
        if (HasFocus) return;
        World.UI.Focus.Set(this);
        _edit.MoveTo(int.MaxValue, false);
        KeepCaretVisible();
    }

    public override bool Handles(PointerKind kind) => kind is PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag || base.Handles(kind);

    public override void OnPointer(PointerKind kind, PointerEvent pointer)
    {
        base.OnPointer(kind, pointer);
        if (kind is not (PointerKind.Down or PointerKind.Drag) || Label == null || !IsUsable) return;
        Label.Rect.Hit(pointer.Position, out var at);
        var index = Label.Layout.IndexAt(at - Label.Origin);
        _blinkFrom = World.Time.UnscaledNow;
        if (kind == PointerKind.Drag)
        {
            _edit.MoveTo(index, true);
            return;
        }

        if (World.Time.UnscaledNow - _lastDown < DoubleTap) _edit.SelectWord(index);
        else _edit.MoveTo(index, World.Input.Shift);
        _lastDown = World.Time.UnscaledNow;
    }

    public void Draw(DrawList list)
    {
        if (Label == null || !HasFocus) return;
        var view = Label.Object.Parent?.Rect ?? Rect;
        var place = Label.Rect.World;
        var origin = Label.Origin;
        var layout = Label.Layout;
        list.PushClip(view.World, new Rect(view.Rect.Min - new Vector2(CaretWidth, 0), view.Rect.Size + new Vector2(CaretWidth * 2, 0)));
        if (_edit.Start != _edit.End)
        {
            var from = layout.Caret(_edit.Start);
            var to = layout.Caret(_edit.End);
            list.Quad(null, place, new Rect(origin + from.Min, new Vector2(to.Min.X - from.Min.X, from.Height)), Theme.Selection);
        }

        if ((World.Time.UnscaledNow - _blinkFrom) % 1.0 < 0.55)
        {
            var caret = layout.Caret(_edit.Caret);
            list.Quad(null, place, new Rect(origin + caret.Min - new Vector2(CaretWidth / 2, 0), new Vector2(CaretWidth, caret.Height)), Label.Color);
        }

        list.PopClip();
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Show();
    }

    internal override void FocusChanged(bool focused)
    {
        _blinkFrom = World.Time.UnscaledNow;
        if (focused)
        {
            BeginEdit?.Invoke();
            _before = _edit.Text;
            if (World.UI.Focus.IsShown) _edit.SelectAll();
            return;
        }

        _edit.MoveTo(0, false);
        KeepCaretVisible();
        EndEdit?.Invoke(_edit.Text);
    }

    internal override void KeyStep(GameInput input)
    {
        var text = _edit.Text;
        var (caret, anchor) = (_edit.Caret, _edit.Anchor);
        Move(input);
        if (!ReadOnly) Write(input);
        if (_edit.Text != text)
        {
            Show();
            Changed?.Invoke(_edit.Text);
        }

        if (_edit.Caret != caret || _edit.Anchor != anchor || _edit.Text != text)
        {
            _blinkFrom = World.Time.UnscaledNow;
            KeepCaretVisible();
        }

        if (input.KeyPressed(Key.Enter) || input.KeyPressed(Key.KeypadEnter))
        {
            Submit?.Invoke(_edit.Text);
            if (HasFocus) World.UI.Focus.Set(null);
        }
        else if (input.KeyPressed(Key.Escape))
        {
            // Where nothing is taken back, the key is free for the window around.
            if (_edit.Text != _before) input.TakeKey(Key.Escape);
            Value = _before;
            World.UI.Focus.Set(null);
        }
    }

    private void Move(GameInput input)
    {
        if (input.KeyRepeated(Key.Left)) _edit.Step(false, input.Control, input.Shift);
        if (input.KeyRepeated(Key.Right)) _edit.Step(true, input.Control, input.Shift);
        if (input.KeyPressed(Key.Home) || input.KeyPressed(Key.Up)) _edit.MoveTo(0, input.Shift);
        if (input.KeyPressed(Key.End) || input.KeyPressed(Key.Down)) _edit.MoveTo(int.MaxValue, input.Shift);
        if (!input.Control) return;
        if (input.KeyPressed(Key.A)) _edit.SelectAll();
        if (_edit.Start != _edit.End && Kind != InputKind.Password && (input.KeyPressed(Key.C) || input.KeyPressed(Key.X))) input.Clipboard = _edit.Selected;
    }

    private void Write(GameInput input)
    {
        if (input.KeyRepeated(Key.Backspace)) _edit.Delete(false, input.Control);
        if (input.KeyRepeated(Key.Delete)) _edit.Delete(true, input.Control);
        if (input.Control)
        {
            if (input.KeyPressed(Key.X) && Kind != InputKind.Password && _edit.Start != _edit.End) _edit.Replace("");
            if (input.KeyRepeated(Key.V)) Insert(input.Clipboard);
        }
        else if (input.TypedText.Length > 0)
        {
            Insert(input.TypedText);
        }
    }

    private void Insert(string text)
    {
        var accepted = Cut(text, _edit.Text.Length - (_edit.End - _edit.Start));
        if (accepted.Length > 0) _edit.Replace(accepted);
    }

    /// <summary>Leaves out what the field does not take, and what would be too much beside the given length.</summary>
    private string Cut(string text, int taken)
    {
        var kept = string.Concat(text.Where(Accepts));
        if (CharacterLimit <= 0 || kept.Length + taken <= CharacterLimit) return kept;
        var length = Math.Max(CharacterLimit - taken, 0);
        // Half a character would be a broken one.
        if (length > 0 && char.IsHighSurrogate(kept[length - 1])) length--;
        return kept[..length];
    }

    private bool Accepts(char letter) => Kind switch
    {
        InputKind.Integer => char.IsAsciiDigit(letter) || letter == '-',
        InputKind.Decimal => char.IsAsciiDigit(letter) || letter is '-' or '.',
        _ => !char.IsControl(letter),
    };

    private void Show()
    {
        Label?.Value = Kind == InputKind.Password ? new string('•', _edit.Text.Length) : _edit.Text;
        Hint?.Enabled = _edit.Text.Length == 0;
    }

    /// <summary>Shifts a text that is wider than the field so that the caret stays in view.</summary>
    private void KeepCaretVisible()
    {
        if (Label == null) return;
        var width = MathF.Max((Label.Object.Parent?.Rect ?? Rect).Size.X, 0);
        var at = Label.Layout.Caret(_edit.Caret).Min.X;
        var longest = MathF.Max(Label.Layout.Size.X - width, 0);
        var scroll = Math.Clamp(_scroll, at - width, at);
        scroll = Math.Clamp(scroll, 0, longest);
        Label.Rect.AnchoredPosition += new Vector2(_scroll - scroll, 0);
        _scroll = scroll;
    }
}
