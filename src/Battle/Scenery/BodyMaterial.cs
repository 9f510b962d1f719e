using Varnok.Engine;

namespace Varnok;

/// <summary>How a body is coloured: a tint, see-through below an alpha of 1, and colours by name. No game uses it.</summary>
public class BodyMaterial
{
    public Color color = Color.White;
    public Palette? palette;

    /// <summary>What a body wears now, to give it back later.</summary>
    public static BodyMaterial Of(StageBody body) => new() { color = body.Color, palette = (body as ModelRenderer)?.Palette };

    public void Apply(StageBody body)
    {
        body.Color = color;
        if (body is ModelRenderer model) model.Palette = palette;
    }
}

/// <summary>One colour of a material by its name. No game uses it.</summary>
public class TextureMap
{
    public string name = "";
    public Color texture = Color.White;

    public void Apply(BodyMaterial material) => material.palette = (material.palette ?? new Palette()).With(name, texture);
}

/// <summary>Colours that belong together: one of several looks of a thing. No game uses it.</summary>
public class TextureVariant
{
    public TextureMap[] textures = [];

    public void Apply(BodyMaterial material)
    {
        foreach (var texture in textures) texture.Apply(material);
    }
}
