using Varnok.Engine;

namespace Varnok;

/// <summary>Collects the bodies of an object and how they are coloured, without shadows and what is marked to be left out. No game uses it.</summary>
public class MaterialsContainer : Component
{
    public string ignoreTag = "IgnoreMaterials";
    public List<StageBody> renderers = [];
    public List<BodyMaterial> materials = [];

    private Dictionary<StageBody, BodyMaterial>? _materialsDict;

    public List<StageBody> Renderers
    {
        get
        {
            InitRenderers();
            return renderers;
        }
    }

    public List<BodyMaterial> Materials
    {
        get
        {
            if (materials.Count == 0) materials = [.. MaterialsDict.Values];
            return materials;
        }
    }

    public Dictionary<StageBody, BodyMaterial> MaterialsDict => _materialsDict ??= Renderers.ToDictionary(static body => body, BodyMaterial.Of);

    public void InitRenderers()
    {
        if (renderers.Count > 0) return;
        renderers = Object.GetComponentsInChildren<StageBody>(includeInactive: true);
        renderers.RemoveAll(body => body.Object.Name.Contains("hadow", StringComparison.Ordinal) || body.Object.Tag == ignoreTag || body.GetComponent<ParticleEffect>() != null);
    }
}
