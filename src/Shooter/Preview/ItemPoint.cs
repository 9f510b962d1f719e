using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A place for clothes of one kind on a character. It shows them on a renderer of its own, which lies where the character's
/// lies and moves with its bones.
/// </summary>
public class ItemPoint : ModelPoint
{
    public CustomizeType type;

    /// <summary>Where on the character it is.</summary>
    public Transform? rootBone;

    public ModelRenderer? skin;

    /// <summary>Optional parts of the character that would come through whatever is worn here, with blanks between them.</summary>
    public string tucked = "";

    /// <summary>The part that shows in place of those.</summary>
    public string under = "";

    private string? _free;

    /// <summary>Wears the thing with this id; -1 for nothing.</summary>
    public void InstantiateModel(int itemID)
    {
        if (itemID < 0)
        {
            Wear(null);
            return;
        }

        if (ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.GetWeaponByID(itemID) is not { } entity) return;
        var path = $"Models/Items/{entity.Slot}/{(entity as IPrefabEntity)?.PrefabBattle}";
        if (World.Templates.Find(path) is not { } template)
        {
            Log.Error($"Item path '{path}' is not found!", this);
            return;
        }

        var item = template.Create<ModelItem>(Object);
        Wear(item);
        item.DestroySelf();
    }

    /// <summary>Takes over how the item looks.</summary>
    public void Wear(ModelItem? item)
    {
        if (skin == null) return;
        item?.Init();
        skin.Skin = "";
        skin.Model = item?.Skin?.Model;
        if (item?.Skin is { } look) (skin.Skin, skin.Parts) = (look.Skin, look.Parts);
        skin.Wearer = Object.Parent?.GetComponentInParent<ModelRenderer>();
        if (tucked.Length > 0 && skin.Wearer is { } body) Tuck(body, isWorn: item != null);
    }

    private void Tuck(ModelRenderer body, bool isWorn)
    {
        _free ??= body.Parts;
        var hidden = tucked.Split(' ');
        body.Parts = isWorn && _free != null ? string.Join(' ', _free.Split(' ').Select(part => hidden.Contains(part) ? under : part)) : _free;
    }
}
