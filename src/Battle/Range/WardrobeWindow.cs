using System.Collections;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Dresses the player's character: a row for each kind of part, beside the choice of colours.</summary>
public class WardrobeWindow : Window
{
    public Template? row;
    public Transform? rows;

    private long _opened;

    /// <summary>The player's character; null in a match, which has clothes of its own, and while he sits in a vehicle.</summary>
    internal static CustomizationParts? Wearer => World.Current.Find<RangeWalker>()?.GetComponent<CustomizationParts>();

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _opened = World.Time.Frame;
        if (rows == null || Wearer is not { Inited: true } character) return;
        foreach (var old in rows.Object.Children) old.Destroy();
        foreach (var slot in character.DictionarySlots.Values) Add(slot);
        StartRoutine(Name(character));
    }

    /// <summary>The key that opened the wardrobe closes it too: a frame later, or the game would hear it and open it again.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (World.Time.Frame > _opened && World.Input.ButtonPressed(nameof(ButtonKey.Inventory))) Close(0.01f);
    }

    /// <summary>The selector of colours listens from its first frame on.</summary>
    private static IEnumerator Name(CustomizationParts character)
    {
        yield return EndOfFrame.Wait;
        yield return null;
        character.NextSkin(0);
    }

    private void Add(CustomizationSlot slot)
    {
        if (row?.Create(rows?.Object) is not { } made) return;
        made.FindDeep("title")?.GetComponent<Text>()?.Value = $"wardrobe_{slot.Name.ToLowerInvariant()}".Translate();
        made.FindDeep("next")?.GetComponent<Button>().OnPress(() => slot.Next(1));
        made.FindDeep("previous")?.GetComponent<Button>().OnPress(() => slot.Next(-1));
    }
}
