using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>A paint for one car.</summary>
public class ReferenceColorDromlet : ReferenceSelectableObject
{
    /// <summary>Of the swatch.</summary>
    public Color color = Color.White;

    /// <summary>What changes on the car's body.</summary>
    public Palette? material;

    /// <summary>The second colour of the swatch, if there is one.</summary>
    public Color accent = Color.Clear;

    public Color Color => color;

    public Palette? Material => material;

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        if (name.Length == 0) name = id + ".name";
    }
}

/// <summary>The paints of one car; its row holds them.</summary>
public class ReferenceColorsDromlet() : ReferenceTable<ReferenceColorDromlet>(ReferenceType.Colors);
