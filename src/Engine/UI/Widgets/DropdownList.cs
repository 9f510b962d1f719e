/*
 * Builds a cover over the whole canvas, and in it a panel with a clipped view, a column of rows
 * and a ScrollView. A press on the cover closes the list through its owner, while a tap on a row
 * closes it and then sets the owner's Index. The returned cover is the root of all this, and the
 * owner destroys it to close the list.
 */
using System.Numerics;

namespace Varnok.Engine;

/// <summary>Builds the open list of a drop-down: above everything else, closed by a press beside it.</summary>
internal static class DropdownList
{
    private const float Border = 12;

    /// <summary>The row under the pointer is stronger than the one that is chosen.</summary>
    private const float ChosenAlpha = 0.5f;

    public static SceneObject Open(Dropdown owner, Canvas canvas, int order, float rowHeight, int visibleRows, TextStyle style)
    {
        var sprites = owner.World.Sprites;
        var cover = Add("DropdownList", canvas.Object);
        cover.AddComponent<Canvas>(c => c.SortingOrder = order);
        cover.AddComponent<Image>();
        cover.AddComponent<Pointer>(p => p.Down += _ => owner.Close());

        // Below the drop-down, or above where there is more room.
        var box = owner.Rect.OnScreen();
        // The drop-down's corners in canvas units, counted from the canvas's lower left corner,
        // because the panel is anchored there.
        var min = canvas.FromScreen(box.Min) - canvas.Rect.Rect.Min;
        var max = canvas.FromScreen(box.Max) - canvas.Rect.Rect.Min;
        // As large as the drop-down, which may lie in a window that is enlarged.
        var scale = (max.X - min.X) / MathF.Max(owner.Rect.Size.X, 1);
        // The size is in the drop-down's own units and only height is in canvas units: 7 rows of
        // 56 and two borders give 416, which at scale 1.2 covers 499.2.
        var size = new Vector2(owner.Rect.Size.X, (rowHeight * visibleRows) + (Border * 2));
        var height = size.Y * scale;
        // Opens upwards only if the list does not fit below and there is more room above. With
        // height 416, min.Y 200, max.Y 260 and a canvas 1080 high, 820 beats 200, so the panel
        // stands on its lower edge at 264.
        var above = min.Y < height && canvas.Rect.Size.Y - max.Y > min.Y;
        var panel = Add("panel", cover);
        panel.Rect.AnchorMin = panel.Rect.AnchorMax = Vector2.Zero;
        panel.Rect.Pivot = new Vector2(0, above ? 0 : 1);
        panel.Rect.AnchoredPosition = new Vector2(min.X, above ? max.Y + 4 : min.Y - 4);
        panel.Rect.SizeDelta = size;
        panel.Rect.LocalScale = new Vector3(scale);
        panel.AddComponent<Image>(i => i.Sprite = sprites.Get(Theme.DropdownList));
        // The panel's rim neither closes the list nor chooses anything.
        panel.AddComponent<Pointer>(p => p.Down += static _ => { });

        var view = Add("view", panel);
        view.Rect.Stretch(Border, Border, Border, Border);
        view.AddComponent<Clip>(c => (c.Radius, c.Softness) = (12, 6));
        var rows = Add("rows", view);
        // Add has stretched the object, so moving only the lower anchor to the top leaves a strip
        // of full width whose height comes from SizeDelta.
        rows.Rect.AnchorMin = new Vector2(0, 1);
        rows.Rect.Pivot = new Vector2(0.5f, 1);
        rows.Rect.AnchoredPosition = Vector2.Zero;
        rows.Rect.SizeDelta = new Vector2(0, rowHeight * owner.Options.Count);
        for (var i = 0; i < owner.Options.Count; i++) AddRow(owner, rows, i, rowHeight, style, sprites.Get(Theme.DropdownItem));

        var hidden = owner.Options.Count - visibleRows;
        // Puts the chosen row near the middle, where 1 is the top. With 20 options and 7 visible,
        // 13 are hidden; index 10 gives 1 - 7/13, about 0.46, so rows 7 to 13 show. Near the ends
        // the clamp stops at the first or last row.
        panel.AddComponent<ScrollView>(s =>
        {
            s.Content = rows.Rect;
            s.Vertical = hidden > 0;
        }).NormalizedPosition = new Vector2(0, hidden > 0 ? 1 - Math.Clamp((owner.Index - (visibleRows / 2)) / (float)hidden, 0, 1) : 1);
        return cover;
    }

    /// <summary>
    /// The handlers capture index, which is a parameter and therefore separate for each row; a
    /// shared loop variable would have its final value by the time they run.
    /// </summary>
    private static void AddRow(Dropdown owner, SceneObject rows, int index, float height, TextStyle style, Sprite? back)
    {
        var row = Add($"row{index}", rows);
        row.Rect.AnchorMin = new Vector2(0, 1);
        row.Rect.Pivot = new Vector2(0.5f, 1);
        row.Rect.AnchoredPosition = new Vector2(0, -height * index);
        row.Rect.SizeDelta = new Vector2(0, height);
        var image = row.AddComponent<Image>(i =>
        {
            i.Sprite = back;
            i.Alpha = index == owner.Index ? ChosenAlpha : 0;
        });
        row.AddComponent<Pointer>(p =>
        {
            p.Enter += _ => image.Alpha = 1;
            p.Exit += _ => image.Alpha = index == owner.Index ? ChosenAlpha : 0;
            p.Tap += _ =>
            {
                // Closing comes first, so listeners of Changed find the list already closed. The
                // focus then goes to the drop-down, and the arrow keys work on it.
                owner.Close();
                owner.Index = index;
                owner.World.UI.Focus.Set(owner);
            };
        });
        var label = Add("text", row);
        label.Rect.Stretch(20, 0, 12, 0);
        label.AddComponent<Text>(t =>
        {
            t.Look = style;
            t.Value = owner.Options[index];
        });
    }

    private static SceneObject Add(string name, SceneObject parent)
    {
        var item = new SceneObject(name, parent, rect: true);
        item.Rect.Stretch();
        return item;
    }
}
