using System.Globalization;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>The kinds of blocks to choose from, and the number of the layer on which the player builds.</summary>
public class PanelBlocks : UIBase
{
    /// <summary>After so many blocks of his own the player hears the next idea.</summary>
    private const int BlocksOfAnIdea = 30;

    private static readonly string[] Ideas = ["blocks_idea_bridge", "blocks_idea_road", "blocks_idea_stable", "blocks_idea_tree", "blocks_idea_home"];

    public Transform? root;
    public ToggleGroup? toggleGroup;
    public Text? layer;

    /// <summary>What there is to build after, and how far it is.</summary>
    public SceneObject? plan;
    public Text? planTitle;

    /// <summary>How many plans are built.</summary>
    public Text? village;
    public Text? planCount;
    public Image? planFill;

    private PlanGuide? _guide;
    private (BlockPlan? Plan, int Built) _shownPlan = (null, -1);
    private FieldController? _field;
    private int _shownStage = -1;

    protected override void OnStart()
    {
        if (GetDatas<DataBlocks>(ReferenceType.Blocks) is not { } blocks || root == null) return;
        for (var i = 0; i < blocks.Items.Count; i++) UIItemType.ItemBlock.Create(root, blocks.Items[i], toggleGroup, i);
    }

    /// <summary>Also called when the language changes.</summary>
    public void ShowPlan()
    {
        if (_guide is not { Count: > 0 } guide) return;
        plan?.SetActive(true);
        var isFree = guide.Current == null;
        planTitle?.Value = (guide.Current?.title ?? Ideas[guide.Built / BlocksOfAnIdea % Ideas.Length]).Translate();
        village?.Value = isFree ? "blocks_free".Translate() : "blocks_village".Translate().Format(guide.Finished, guide.Count);
        var all = guide.Current?.Cells.Count ?? 0;
        planCount?.Value = all == 0 ? "" : guide.Built < all ? $"{guide.Built} / {all}" : "blocks_ready".Translate();
        planFill?.FillAmount = all > 0 ? (float)guide.Built / all : (float)(guide.Built % BlocksOfAnIdea) / BlocksOfAnIdea;
    }

    protected override void OnFrame()
    {
        _guide ??= World.Find<PlanGuide>();
        if (_guide != null && _shownPlan != (_guide.Current, _guide.Built))
        {
            _shownPlan = (_guide.Current, _guide.Built);
            ShowPlan();
        }

        _field ??= World.Find<FieldController>();
        if (_field == null || _field.Stage == _shownStage) return;
        _shownStage = _field.Stage;
        layer?.Value = (_shownStage + 1).ToString(CultureInfo.InvariantCulture);
    }
}
