/*
 * Turns an option into a row of the settings screen. Widget picks the template and its starting
 * values, and Create has the item factory build the row and passes those values to its element.
 */
using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>Makes the row that fits an option.</summary>
internal static class OptionRows
{
    private const string Templates = "UI/Items/Options/";

    /// <summary>Null without a template or an item factory.</summary>
    public static ItemOption? Create(IOptionEntity option, Transform parent, int index)
    {
        var (template, values) = Widget(option);
        var entity = option as IEntity;
        var row = ItemsFactory.Instance?.Create(Templates + template, parent, index, entity?.ID ?? index, "", entity?.Icon, option.Title.Translate(), option) as ItemOption;
        (row?.uiElement as IUIItem)?.Initialize([.. values, option.Type]);
        return row;
    }

    private static (string Template, object[] Values) Widget(IOptionEntity option)
    {
        // The first match wins, so an option with choices is a dropdown even if its type is
        // FullScreen. With three choices, a current value of 5 selects index 2.
        var value = option.Value;
        return option switch
        {
            { Type: OptionType.About } => ("Textbox", [option.GetValue()]),
            { Values: { } choices } => ("Dropdown", [choices.ToList(), Math.Clamp((int)value.current, 0, Math.Max(choices.Length - 1, 0))]),
            { Type: OptionType.FullScreen or OptionType.Subtitles } => ("Toggle", [value.current != 0]),
            _ => ("Slider", [value.min, value.max, value.current]),
        };
    }
}
