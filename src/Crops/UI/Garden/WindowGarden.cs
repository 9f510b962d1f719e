/*
 * Creates a widget for each plot of the season in Init, and passes changes of the garden mode and
 * of the seed count mode on to them through Slots.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The beds, each with a widget that lets the player work on it.</summary>
public class WindowGarden : WindowLorrish
{
    public RectTransform? slotsParent;

    /// <summary>Lies over the yard while seeds are sown.</summary>
    public Image? plantBgr;

    public List<ItemSlot> Slots { get; } = [];

    public override void Init()
    {
        base.Init();
        foreach (var plot in Lorrish.Slots.Plots)
        {
            // A plot for which no widget can be made is skipped. Names are counted from Slots, so
            // they stay without gaps, but an index in Slots may then differ from the plot's own.
            if (UIItemType.ItemSlot.Create<ItemSlot>(slotsParent!, plot) is not { } item) continue;
            item.Object.Name = $"Slot_{Slots.Count}";
            item.Rect.AnchoredPosition = plot.Reference!.position;
            Slots.Add(item);
        }
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.GardenModeChanged)
        {
            var mode = parameters.Get<GardenMode>();
            foreach (var slot in Slots) slot.ChangeMode(mode);
            plantBgr!.Object.SetActive(mode == GardenMode.AddPlants);
        }
        else if (message == Message.GardenPCMModeChanged)
        {
            foreach (var slot in Slots) slot.ChangePCMMode(parameters.Get<PlantCountMode>());
        }
    }
}
