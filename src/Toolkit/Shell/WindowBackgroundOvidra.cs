using System.Numerics;
using UTTools;

namespace Varnok.UI.OVIDRA;

/// <summary>What lies behind all screens of the shell.</summary>
public class WindowBackgroundOvidra : WindowOvidra
{
    public ItemFundo? itemFundo;

    /// <summary>Size of the field that <see cref="areas"/> divides, of its cells, and of the gaps between them.</summary>
    public Vector2 totalSize = new(1800, 3000);
    public int itemSize = 100;
    public int spacing = 5;

    /// <summary>Parts of the field that are kept for text: first row and column, then how many of each.</summary>
    public List<Vector4> areas = [];

    /// <summary>A text box for other code to find.</summary>
    public UTTextBox? tBox;

    /// <summary>Cells in a row, and rows.</summary>
    public int width { get; private set; }
    public int height { get; private set; }

    public override void Init()
    {
        width = ((int)totalSize.X / (itemSize + spacing)) + 2;
        height = ((int)totalSize.Y / (itemSize + spacing)) + 2;
        ShowFundo();
    }

    public void ShowFundo() => itemFundo?.Initialize(UTParams.New(ItemFundo.Mode.Wires)
        .AddByID("ColorBgr", UTToolBox.GetColor(0, 73, 126, 255))
        .AddByID("ColorGradBack", UTToolBox.GetColor(0, 0, 0, 70))
        .AddByID("ColorGradFront", UTToolBox.GetColor(0, 0, 0, 70))
        .AddByID("ColorMain", UTToolBox.GetColor(0, 0, 0, 255))
        .AddByID("CustomSize", new Vector2(4, 0)));

    public bool IsInTextArea(int row, int col) =>
        areas.Exists(area => row >= area.X && row < area.X + area.Z && col >= area.Y && col < area.Y + area.W);
}
