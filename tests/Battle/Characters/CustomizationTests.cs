using Varnok.Engine;
using Varnok.Tests.Weapons;
using Xunit;

namespace Varnok.Tests.Characters;

public sealed class CustomizationTests
{
    [Fact]
    public void OnePartOfEachKindShowsAndTheSkinIsRemembered()
    {
        using var lane = new Lane();
        SaveKey.Skin.Set(3);
        var (model, character) = Dressed("Head_A-", "Head_B", "Head_C", "Body_1");
        Assert.Equal([CustomizeType.Head, CustomizeType.Body], character.DictionarySlots.Keys);
        Assert.Equal("head_c", Worn(CustomizeType.Head));
        Assert.Equal("Head_C Body_1", Shown());
        character.DictionarySlots[CustomizeType.Head].Next(1);
        Assert.Equal("Head_A Body_1", Shown());
        character.DictionarySlots[CustomizeType.Head].Next(-1);
        Assert.Equal("Head_C Body_1", Shown());

        // There is no fourth skin any more.
        Assert.Equal("a", Skin());
        character.NextSkin(1);
        Assert.Equal("b", Skin());
        character.NextSkin(-1);
        character.NextSkin(-1);
        Assert.Equal("c", Skin());
        Assert.Equal(2, SaveKey.Skin.Get(0));

        string Worn(CustomizeType kind) => character.DictionarySlots[kind].CurrentItem!.Name;

        string Shown() => string.Join(' ', model.Children.Where(static part => part.ActiveSelf).Select(static part => part.Name));

        string Skin() => lane.UI.Last(Message.SkinSet).Get<UnitSkin>()!.Name;

        (SceneObject, CustomizationParts) Dressed(params string[] parts)
        {
            var item = new SceneObject("model");
            foreach (var name in parts) new SceneObject(name.TrimEnd('-'), item).SetActive(!name.EndsWith('-'));
            var made = item.AddComponent<CustomizationParts>();
            made.SetValues([new UnitSkin { name = "a" }, new UnitSkin { name = "b" }, new UnitSkin { name = "c" }], isMine: true);
            lane.Host.Step();
            return (item, made);
        }
    }
}
