using Varnok.Engine;

namespace Varnok;

/// <summary>Gives a character a body and clothes by chance, from numbered models and skins.</summary>
public class Customization : Component
{
    public CustomizeSkin[] skin = [];
    public int materialVariants = 10;
    public string meshesPath = "Custom/Meshes/";
    public string materialsPath = "Custom/Materials/";

    protected override void OnStart()
    {
        var material = World.Random.Range(1, materialVariants + 1);
        foreach (var part in skin) part.Apply(material, meshesPath, materialsPath);
    }
}

/// <summary>A part of the body that comes in several forms, each in several colours.</summary>
public class CustomizeSkin
{
    public string resourceMesh = "head";
    public string resourceMaterial = "head";
    public ModelRenderer? skin;
    public int meshVariants;

    public void Apply(int material, string meshesPath, string materialsPath)
    {
        if (skin == null) return;
        var variant = skin.World.Random.Range(1, Math.Max(meshVariants, 1) + 1);
        skin.Model = skin.World.Models.Get($"{meshesPath}{resourceMesh}_{variant:00}");
        skin.Palette = skin.World.Resources.Load<UnitSkin>($"{materialsPath}{resourceMaterial}{variant}_{material}")?.palette;
    }
}
