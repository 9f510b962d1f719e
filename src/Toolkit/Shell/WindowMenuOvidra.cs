/*
 * Creates one item for each entry of Kinds and lays them out from the window's own size. Init
 * builds and places them; OnFrame compares the size with the one that Place stored last and, on a
 * change, initializes and places them again. An item's index in _items is its index in Kinds.
 */
using System.Numerics;

namespace Varnok.UI.OVIDRA;

/// <summary>The main menu: two large tiles on the left, four small ones on the right.</summary>
public class WindowMenuOvidra : WindowOvidra
{
    private const int Left = 2;

    private static readonly OvidraMenu[] Kinds =
        [OvidraMenu.Training, OvidraMenu.Towers, OvidraMenu.Statistics, OvidraMenu.Achievements, OvidraMenu.Options, OvidraMenu.Empty];

    public int spacing = 50;

    private readonly List<ItemMenuOvidra> _items = [];
    private Vector2 _size;

    public override void Init()
    {
        base.Init();
        for (var i = 0; i < Kinds.Length; i++)
        {
            // A failed creation skips Place, so _size stays zero and OnFrame places the tiles made
            // so far.
            if (UIItemType.ItemMenu.Create<ItemMenuOvidra>(Rect, Parameters(i)) is not { } item) return;
            item.Object.Name = i < Left ? $"ItemL_{i}" : $"ItemR_{i - Left}";
            _items.Add(item);
        }

        Place();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Rect.Size == _size) return;
        for (var i = 0; i < _items.Count; i++) _items[i].Initialize(Parameters(i));
        Place();
    }

    /// <summary>Number, size and kind of a tile.</summary>
    private object[] Parameters(int tile)
    {
        var (_, half, height) = Measure();
        return tile < Left
            ? [2 * tile, new Vector2(half, (2 * height) + spacing), Kinds[tile]]
            : [tile - Left, new Vector2(half, height), Kinds[tile]];
    }

    private void Place()
    {
        _size = Rect.Size;
        var (room, _, height) = Measure();
        var x = (room / 4) + (spacing / 2);
        for (var i = 0; i < _items.Count; i++)
        {
            // With height 100 and spacing 50 the large tiles get 150 and -150, the small ones 225,
            // 75, -75 and -225, so both columns are centred on zero.
            var y = i < Left
                ? (1 - (2 * i)) * (spacing + height)
                : ((spacing + height) * (3 - (i - Left))) - (3 * height / 2) - (3 * spacing / 2);
            _items[i].Rect.AnchoredPosition = new Vector2(i < Left ? -x : x, y);
        }
    }

    /// <summary>The width that the gaps leave, half of it, and the height of a small tile.</summary>
    private (int Room, int Half, int Height) Measure()
    {
        var room = (int)(Rect.Size.X - (3 * spacing));
        // The cap at half the room keeps a small tile from being taller than wide.
        return (room, room / 2, (int)MathF.Min((Rect.Size.Y - (5 * spacing)) * 0.25f, room / 2));
    }
}
