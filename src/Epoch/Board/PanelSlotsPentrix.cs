using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>Holds the boards of all epochs, and the magnet, which works on the first one.</summary>
public class PanelSlotsPentrix : UIBase
{
    public Transform? root;

    public MagnetPentrix magnet = new();

    /// <summary>Fills up while the magnet rests.</summary>
    public Image? magneteCooldownImage;

    /// <summary>The time that is left; its parent hides while the magnet is off or ready.</summary>
    public Text? magneteTimer;

    private readonly List<ItemEpochPanelPentrix> _epochsPanels = [];

    /// <summary>The places of an epoch by their records.</summary>
    public Dictionary<DataSlot, ItemSlotPentrix> GetItems(int epoch) => epoch < _epochsPanels.Count ? _epochsPanels[epoch].Dictionary : [];

    public void OnMagnetChange()
    {
        if (!magnet.Available) MagneteCooldown(Clamper.Zero);
        magnet.Check();
    }

    protected override void OnStart()
    {
        foreach (var epoch in GetDatas<DataEpochsPentrix>(ReferenceType.Epochs)?.All ?? [])
            if (UIItemType.ItemEpoch.Create<ItemEpochPanelPentrix>(root ?? Transform, epoch, this) is { } panel) _epochsPanels.Add(panel);
        magnet.OnChange += MagneteCooldown;
        Follow(magnet.Bool.Data, OnMagnetChange);
        Follow(magnet.Bonus.Data, OnMagnetChange);
        magnet.EpochPanel = _epochsPanels.FirstOrDefault();
        MagneteCooldown(Clamper.Zero);
        magnet.Check();
    }

    protected override void OnDestroy()
    {
        magnet.Stop();
        magnet.OnChange -= MagneteCooldown;
    }

    private void MagneteCooldown(Clamper value)
    {
        var isOn = magnet.Available && value.max > 0;
        magneteCooldownImage?.FillAmount = isOn ? 1 - value.Percent : 0;
        if (magneteTimer == null) return;
        var isResting = isOn && value.current > 0;
        magneteTimer.Value = isResting ? (value.current + 1).ToTime() : "";
        magneteTimer.Object.Parent?.SetActive(isResting);
    }
}
