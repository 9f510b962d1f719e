using System.Numerics;
using Varnok.Engine;

namespace Varnok.DIRKON;

/// <summary>A piece of the maze's floor. One that must be painted tells once when it is.</summary>
public class CellDirkon : VelmoreBase
{
    private const float Swell = 1.16f;
    private const float SwellTime = 0.07f;

    public CellDirkonType type;
    public List<CellNeightBour> neightbours = [];
    public bool isStart;

    /// <summary>The part of the model that shows when the cell is painted.</summary>
    public string paint = "paint";

    private ModelRenderer? _renderer;
    private Dictionary<string, CellNeightBour>? _neightboursDict;

    public event Action<CellDirkon>? OnChange;

    public CellDirkonType Type => type;

    public List<CellNeightBour> NeightBours => neightbours;

    public bool IsStart => isStart;

    /// <summary>The cell is painted.</summary>
    public bool Marked { get; private set; }

    public ModelRenderer? Renderer => _renderer ??= GetComponent<ModelRenderer>();

    public Dictionary<string, CellNeightBour> NeightboursDict
    {
        get
        {
            if (_neightboursDict != null) return _neightboursDict;
            _neightboursDict = [];
            foreach (var neighbour in neightbours) _neightboursDict[neighbour.Direction] = neighbour;
            return _neightboursDict;
        }
    }

    /// <summary>Paints the cell; false if it needs no paint or has it.</summary>
    public bool SetReady(Palette? material)
    {
        if (type != CellDirkonType.Key || Marked) return false;
        if (Renderer is { } renderer) (renderer.Palette, renderer.Parts) = (material, paint);
        // Wet paint swells for a moment.
        Transform.TweenScale(null, Vector3.One, new Vector3(Swell), SwellTime, TweenMode.PingPong, 1);
        SetMarked();
        return true;
    }

    public void SetMarked()
    {
        Marked = true;
        OnChange?.Invoke(this);
    }
}
