/*
 * Fills the tile from the offer in _data: ShowPicture sets icon, sizes and colours, ShowTexts the
 * words and the box count, ShowPrice the price and the button. The kind of offer is told by its
 * reference ids and by the resource of its price, so a new id falls to the default branches until
 * it is added here. Values must return its items in the order in which the translated text uses
 * them.
 */
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

public partial class ItemShop
{
    private static readonly Dictionary<string, (Color Back, Color Frame, Color Header)> Colors = new()
    {
        ["resources.gold"] = (Rgb(255, 178, 42), Rgb(255, 208, 124), Rgb(180, 126, 30)),
        ["resources.seeds"] = (Rgb(51, 176, 93), Rgb(132, 217, 161), Rgb(35, 124, 66)),
        ["resources.gems"] = (Rgb(0, 112, 191), Rgb(117, 198, 255), Rgb(0, 79, 135)),
    };

    private bool IsHelper => _data.IsBonus && _data.ID.Contains("pBonus.automation.", StringComparison.Ordinal);

    private static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f, 1);

    private void ShowPicture()
    {
        var single = _data.Action?.ReferenceId == "actions.lootBox.single";
        // A gem price always brings the header and the smaller picture. On the crops page other
        // offers get them too, except the single box, which shows the cat and a 320 by 260 picture
        // instead.
        var banner = _data.Price.resourceId == "resources.gems" || (_page == Page.Crops && !single);
        icon.Show(_data.Icon);
        header!.Object.SetActive(banner);
        cat!.Object.SetActive(single);
        shadowIcon!.Object.SetActive(IsHelper);
        automationIcon!.Object.SetActive(IsHelper);
        (icon!.Rect.Size, icon.Rect.AnchoredPosition) = banner ? (new Vector2(280), new Vector2(0, 45))
            : IsHelper ? (new Vector2(280), new Vector2(0, 70))
            : single ? (new Vector2(320, 260), new Vector2(0, 70))
            : (new Vector2(320), new Vector2(0, 70));
        // The shadow's path comes from the icon's path by swapping the word, so both sprites must
        // be named alike.
        if (IsHelper) shadowIcon.Show(_data.Icon.Replace("icon", "shadow", StringComparison.Ordinal));
        // A price in a resource that is not listed in Colors leaves the tile white.
        var colors = Colors.GetValueOrDefault(_data.Price.resourceId, (Color.White, Color.White, Color.White));
        (background!.Color, frame!.Color, header.Color) = colors;
    }

    private void ShowTexts()
    {
        // Key cuts "name" off the end of the offer's name and adds another ending: "x.name"
        // becomes "x.title". It relies on the name ending that way.
        title!.Value = Key("title").Translate();
        var warp = _data.IsTimeWarp;
        textCenter1!.Object.SetActive(_data.TimeWarp?.ReferenceId == "timeWarps.7days" || _data.Bonus?.ReferenceId == "pBonus.profits.permanent");
        textCenter1.Rect.AnchoredPosition = new Vector2(-20, warp ? 180 : 130);
        textCenter2!.Value = warp ? "7" : DeviceText.Real(_data.Bonus?.NextFactor ?? 0);
        textCenter1.Color = textCenter2.Color = warp ? Rgb(238, 60, 50) : Color.White;
        // The common offer shows how many boxes it brings, the free one how many are owned. Zero
        // hides the badge.
        var boxes = _data.Action?.ReferenceId switch
        {
            "actions.lootBox.common" => _data.Action.Reference!.reward.amount,
            "actions.lootBox.free" => Boxes.Owned,
            _ => 0,
        };
        iconBoxesCount!.Object.SetActive(boxes > 0);
        textBoxesCount!.Value = boxes.ToString(CultureInfo.InvariantCulture);
        // A time warp that is worth nothing at present gets its own text in place of the usual
        // description.
        text!.Value = (_data.TimeWarp is { } sleep && DataTimeWarpLorrish.Worth(sleep) <= 0 ? "timeWarps.none" : Key("text")).Translate().Format(Values());
    }

    /// <summary>What the description names, in its order.</summary>
    private object[] Values()
    {
        if (_data.TimeWarp is { } warp) return [ExtensionMethods.GetTimeString(warp.Reference!.reward.seconds, 1, spaceAfterNumber: true).TrimEnd(), DataTimeWarpLorrish.Worth(warp).ToFormatNumberLorrish(3)];
        if (_data.Bonus is not { } bonus) return [];
        // Every bonus reads its grade here, so Grade must be set for all of them, even where the
        // numbers go unused.
        var (count, mass) = (_data.Grade!.settings[SettingName.Count].current, _data.Grade.settings[SettingName.Mass].current);
        var plant = (_data.Plant?.Reference?.name).Translate();
        if (bonus.Reference!.SlotAttachment)
        {
            // The ids are matched by a part of them, from top to bottom. A discount is kept as a
            // fraction and shown in percent, so 0.25 reads 25.
            return bonus.ReferenceId switch
            {
                var id when id.Contains("slot.profits.", StringComparison.Ordinal) => [plant, Plain(count)],
                var id when id.Contains("slot.discount.", StringComparison.Ordinal) => [plant, Plain(count * 100)],
                var id when id.Contains("slot.delivery.", StringComparison.Ordinal) => [plant, Plain(count)],
                _ => [plant],
            };
        }

        return bonus.ReferenceId switch
        {
            "pBonus.seeds.profits" or "pBonus.seeds" or "pBonus.seeds.percent" => [Plain(count)],
            "pBonus.profits.permanent" => [DeviceText.Real(bonus.NextFactor), Plain(mass)],
            _ => [],
        };
    }

    private void ShowPrice()
    {
        // Grades are bought one after another.
        var isNext = _data.Bonus is not { } bonus || _data.Grade!.level == bonus.Grade + 1;
        // With grade 2 owned, only the tile of grade 3 has its button; the others show the
        // blocking text in its place.
        button!.Object.SetActive(isNext);
        textBloxker!.Object.SetActive(!isNext);
        iconPrice!.Object.SetActive(!IsFree);
        // Without the icon a free offer's text moves to the middle; a priced one returns to the
        // place kept in Init.
        price!.Rect.AnchoredPosition = IsFree ? new Vector2(0, 5) : _pricePlace;
        price.Value = IsFree ? "stuff_free".Translate() : _data.Price.GetAmount(Payer!).ToFormatNumberLorrish(3);
        iconPrice.Show(_data.Price.Icon);
        UpdateButton();
    }

    /// <summary>The key of another text of the same offer.</summary>
    private string Key(string part) => _data.Name[..^"name".Length] + part;

    private static string Plain(float value) => DeviceText.Real(value);
}
