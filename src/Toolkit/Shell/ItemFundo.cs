/*
 * Fills a rectangle with a random pattern of cells and with light and shade, made of copied
 * templates. Init draws once, and OnFrame draws again when the rectangle outgrows the last
 * drawing. Draw clears the old pieces, chooses colours, lays out the grid and loads the sprite
 * before it starts the rows, because RepeatedAction reads these results from fields while it adds
 * one row a frame. The big gradients come at once, the small spots over several frames. Each piece
 * goes through Add, which keeps it in _drawn for the next clearing.
 */
using System.Collections;
using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok.UI.OVIDRA;

/// <summary>A background that is drawn by chance: a pattern of cells, row by row, with soft light and shade before and behind it.</summary>
public class ItemFundo : ItemOvidra
{
    /// <summary>
    /// The name of a mode is part of its sprite's path, as in UI/Fundo_Mode_Wires, so a renamed
    /// member needs a renamed picture. Empty has no cells but still gets gradients and spots.
    /// </summary>
    public enum Mode
    {
        Empty = 0,
        Square = 1,

        /// <summary>A bar along one side of each cell.</summary>
        Border = 2,

        /// <summary>Long lines across and down.</summary>
        Wires = 3,
    }

    private const int Gradients = 2;
    private const int SpotsAtOnce = 10;
    private const int UsualThickness = 10;

    public RectTransform? squaresParent;
    public RectTransform? gradientBackParent;
    public RectTransform? gradientFrontParent;

    // Pictures to copy: a large shade, a small one, and a cell.
    public Template? gradientPrefab;
    public Template? gradientPrefabSmall;
    public Template? baseSquarePrefab;

    /// <summary>
    /// Added to a cell's side for the step to the next cell: side 100 and spacing 5 put cells 105
    /// apart.
    /// </summary>
    public Vector2 spacing;

    /// <summary>By how much the cells' colours differ in brightness, and how many there are beside the plain one.</summary>
    public float colorVarianceValue = 0.1f;
    public int colorVarianceCount = 2;

    public Mode mode = Mode.Square;
    public Color colorBgr = Color.White;
    public Color colorGradBack = Color.White;
    public Color colorGradFront = Color.White;
    public Color colorMain = Color.White;

    /// <summary>x is the thickness of bars and lines.</summary>
    public Vector2 customSize;

    private readonly List<Color> _colors = [];
    private readonly List<SceneObject> _drawn = [];
    private Vector2 _baseSize;
    private Vector2 _startFrom;
    private Vector2 _drawnSize;
    private int _width;
    private int _height;
    private int _columns;
    private Sprite? _sprite;

    /// <summary>Grows with each drawing: what still draws for an earlier one stops.</summary>
    private int _drawing;

    public override UIItemType ItemType => UIItemType.ItemFundo;

    private int MinSide => Math.Min(_width, _height);
    private int MaxSide => Math.Max(_width, _height);

    /// <summary>Takes pattern and colours from a bag of settings; the background is drawn when the item is created.</summary>
    public override void Initialize(params object?[] parameters)
    {
        base.Initialize(parameters);
        if (parameters.Get<UTParams>() is not { } bag) return;
        // The mode changes only if the bag holds one; size and colours are taken over in any case.
        if (bag.Contains<Mode>()) mode = bag.Get<Mode>();
        customSize = bag.GetByID<Vector2>("CustomSize");
        colorBgr = bag.GetByID<Color>("ColorBgr");
        colorGradBack = bag.GetByID<Color>("ColorGradBack");
        colorGradFront = bag.GetByID<Color>("ColorGradFront");
        colorMain = bag.GetByID<Color>("ColorMain");
        // The plain ground is coloured at once, while cells and gradients keep their colours until
        // the next Draw.
        View?.SetWidget("Background", colorBgr, true);
    }

    public override void Init()
    {
        base.Init();
        Draw();
    }

    /// <summary>The window was made larger than what is drawn.</summary>
    protected override void OnFrame()
    {
        // Shrinking leaves _drawnSize as it was, so growing back to that size costs no new
        // drawing.
        if (Rect.Size.X > _drawnSize.X || Rect.Size.Y > _drawnSize.Y) Draw();
    }

    /// <summary>Draws a row of cells.</summary>
    public override void RepeatedAction(int counter, int count, float interval)
    {
        for (var column = 0; column < _columns; column++)
        {
            // Rows run downwards from the top left, hence the negative counter.
            var place = _startFrom + (new Vector2(column, -counter) * (_baseSize + spacing));
            var thickness = customSize.X > 0 ? customSize.X : UsualThickness;
            var length = 3 * (_baseSize.X + spacing.X);
            switch (mode)
            {
                case Mode.Border:
                    AddCell(place, UTToolBox._50x50() ? _baseSize with { X = thickness } : _baseSize with { Y = thickness });
                    break;
                case Mode.Wires:
                    // A line is three steps long, so it starts only in every third row and the
                    // next one follows at its end. Columns 0 and 1 of each three get one, column 2
                    // stays free. The random shift goes along the line.
                    if (counter % 3 == 0 && column % 3 != 2) AddCell(place + new Vector2(0, UTToolBox.GetRandom(100, true)), new Vector2(thickness, length));
                    // The same turned by 90 degrees, with rows and columns swapped: cell (0, 0)
                    // starts both lines, cell (2, 2) none.
                    if (counter % 3 != 2 && column % 3 == 0) AddCell(place + new Vector2(UTToolBox.GetRandom(100, true), 0), new Vector2(thickness, length), -90);
                    break;
                default:
                    AddCell(place, _baseSize);
                    break;
            }
        }
    }

    private void Draw()
    {
        // Must change before new work starts: rows and spots still waiting compare their own
        // number with it and would otherwise add pieces to the new drawing.
        _drawing++;
        _drawn.ForEach(static item => item.Destroy());
        _drawn.Clear();
        _drawnSize = Rect.Size;
        (_width, _height) = ((int)_drawnSize.X, (int)_drawnSize.Y);
        // With less than one whole unit there is nothing to divide into cells. The size is already
        // noted, so OnFrame draws as soon as the rectangle grows.
        if (_width < 1 || _height < 1) return;

        ChooseColors();
        PlaceCells(out var rows);
        _sprite = mode == Mode.Empty ? null : ResourcesLoader?.Load<Sprite>("UI/Fundo_Mode_" + mode);
        var drawing = _drawing;
        if (mode != Mode.Empty)
            RepeatCustomAction((row, count, interval) =>
            {
                if (drawing == _drawing) RepeatedAction(row, count, interval);
            }, rows, 0);
        SetupBigFrontGradient(Gradients);
        SetupBigBackGradient(Gradients);
        StartRoutine(SetupBgrGradients(2, 0));
        StartRoutine(SetupFrontGradients(6, 0));
    }

    private void ChooseColors()
    {
        _colors.Clear();
        // The plain cell colour lies halfway between main colour and ground.
        var middle = Color.Lerp(colorMain, colorBgr, 0.5f);
        _colors.Add(middle);
        for (var i = 0; i < colorVarianceCount; i++)
        {
            // One factor for all three parts changes the brightness: 1.1 makes 0.5 into 0.55,
            // while 0.95 stops at 1. Alpha stays.
            var factor = 1 + UTToolBox.GetRandomF(colorVarianceValue, true);
            _colors.Add(new Color(Share(middle.R), Share(middle.G), Share(middle.B), middle.A));

            float Share(float part) => Math.Clamp(part * factor, 0, 1);
        }
    }

    /// <summary>The cells reach over the edges, so that the pattern has no border.</summary>
    private void PlaceCells(out int rows)
    {
        // About a tenth of the width, in whole units. At least 1, since the side is a divisor
        // below.
        var side = Math.Max(1, (_width / 10) + (UTToolBox.GetRandom(_width / 100, false) * 10));
        _baseSize = new Vector2(side);
        // Spare cells for 300 units or a third of the side, whichever is more, made even so that
        // half of them fit on either side. For 1000 x 600 and side 100 that is 3, so 4, both ways:
        // 14 columns and 10 rows.
        var (moreColumns, moreRows) = (Even(Math.Max(300, _width / 3) / side), Even(Math.Max(300, _height / 3) / side));
        _columns = (int)((_width / (float)side) + moreColumns);
        rows = (int)((_height / (float)side) + moreRows);
        // Measured from the middle, with half the spare cells beyond the left and upper edges:
        // (-700, 400) in the same example.
        _startFrom = new Vector2(-(_width / 2) - (moreColumns * 0.5f * side), (_height / 2) - side + (side * moreRows * 0.5f));
        _startFrom += new Vector2(UTToolBox.GetRandom(side / 2, false), UTToolBox.GetRandom(side / 2, false));

        static int Even(int count) => count + (count % 2);
    }

    private void AddCell(Vector2 place, Vector2 size, float angle = 0)
    {
        if (Add(baseSquarePrefab, squaresParent, place, size, angle, ExtensionMethods.GetAtRandom(_colors, 0, int.MaxValue, false)) is { } cell) cell.Sprite = _sprite;
    }

    private void SetupBigFrontGradient(int count)
    {
        for (var i = 0; i < count; i++) AddBigGradient("Front_" + i, colorGradFront);
    }

    private void SetupBigBackGradient(int count)
    {
        // Moved down to index 1 among the children of Rect; the front ones stay where they were
        // created.
        for (var i = 0; i < count; i++) AddBigGradient("Back_" + i, colorGradBack)?.Object.SiblingIndex = 1;
    }

    private Image? AddBigGradient(string name, Color color)
    {
        // At 1.5 times the longer side it exceeds the diagonal of any rectangle, which is at most
        // 1.42 times that side.
        var size = new Vector2(MinSide + UTToolBox.GetRandom(MinSide / 3, true), MaxSide * 1.5f);
        var place = new Vector2(UTToolBox.GetRandom(_width / 3, true), UTToolBox.GetRandom(_height / 4, true));
        var gradient = Add(gradientPrefab, Rect, place, size, UTToolBox.GetRandom(90, true), color);
        gradient?.Object.Name = name;
        return gradient;
    }

    /// <summary>
    /// Two steps of ten make 20 spots, larger and stronger than the 60 in front.
    /// </summary>
    private IEnumerator SetupBgrGradients(int count, float interval) => Spots(gradientBackParent, count, interval, 3, 0.2f);

    private IEnumerator SetupFrontGradients(int count, float interval) => Spots(gradientFrontParent, count, interval, 5, 0.035f);

    /// <summary>Small shades all over, some at a time.</summary>
    private IEnumerator Spots(RectTransform? parent, int count, float interval, int largest, float strength)
    {
        var drawing = _drawing;
        for (var step = 0; step < count && drawing == _drawing; step++)
        {
            for (var i = 0; i < SpotsAtOnce; i++)
            {
                // A higher "largest" gives smaller spots, as it divides: with a shorter side of
                // 600, 3 passes 200 to the random call and 5 passes 120. The added 50 keeps a spot
                // visible when the random part is 0.
                var size = new Vector2(UTToolBox.GetRandom(MinSide / largest, false) + 50, UTToolBox.GetRandom(MinSide / largest, false) + 50);
                var place = new Vector2(UTToolBox.GetRandom(_width / 2, true), UTToolBox.GetRandom(_height / 2, true));
                Add(gradientPrefabSmall, parent, place, size, UTToolBox.GetRandom(90, true), Color.Black.WithAlpha(strength));
            }

            yield return interval == 0 ? EndOfFrame.Wait : new WaitSeconds(interval);
        }
    }

    private Image? Add(Template? prefab, RectTransform? parent, Vector2 place, Vector2 size, float angle, Color color)
    {
        // Without a parent or template the piece is left out and the drawing goes on, so callers
        // must expect null.
        if (parent == null || prefab?.Create<Image>(parent.Object) is not { } image) return null;
        _drawn.Add(image.Object);
        image.Color = color;
        image.Rect.Size = size;
        image.Rect.AnchoredPosition = place;
        image.Rect.LocalEuler = new Vector3(0, 0, angle);
        return image;
    }
}
