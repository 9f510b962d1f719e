using System.Globalization;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>The kinds of blocks to choose from, the number of the layer on which the player builds, and what there is to build.</summary>
public class PanelBlocks : UIBase
{
    public Transform? root;
    public ToggleGroup? toggleGroup;
    public Text? layer;

    /// <summary>What there is to build after, and how far it is; a tap leads there.</summary>
    public Button? plan;
    public Text? planTitle;

    /// <summary>How many plans are built.</summary>
    public Text? village;
    public Text? planCount;
    public Image? planFill;

    /// <summary>How to build. A newcomer reads it until his first house stands, others when they ask.</summary>
    public SceneObject? hints;
    public Button? help;

    /// <summary>What somebody would like to see; a tap shows the next idea.</summary>
    public Button? idea;
    public Text? ideaHead;
    public Text? ideaTitle;
    public Color newColor;

    private PlanGuide? _guide;
    private (BlockPlan? Plan, int Built, BlockIdea? Idea, int Ideas, bool IsTouring)? _shown;
    private FieldController? _field;
    private int _shownStage = -1;
    private bool? _isAsked;
    private Color _headColor;

    protected override void OnStart()
    {
        _headColor = ideaHead?.Color ?? default;
        help?.OnPress(() =>
        {
            _isAsked = hints?.ActiveSelf != true;
            ShowPlan();
        });
        idea?.OnPress(() => _guide?.SkipIdea());
        plan?.OnPress(() => _guide?.ShowPlan());
        if (GetDatas<DataBlocks>(ReferenceType.Blocks) is not { } blocks || root == null) return;
        for (var i = 0; i < blocks.Items.Count; i++) UIItemType.ItemBlock.Create(root, blocks.Items[i], toggleGroup, i);
    }

    /// <summary>Also called when the language changes.</summary>
    public void ShowPlan()
    {
        if (_guide is not { Count: > 0 } guide) return;
        plan?.Object.SetActive(true);
        var isFree = guide.Current == null;
        var (built, all) = isFree ? (guide.IdeasBuilt, guide.IdeaCount) : (guide.Built, guide.Current!.Cells.Count);
        planTitle?.Value = (guide.IsTouring ? "blocks_all_out" : guide.Current?.title ?? "blocks_ideas").Translate();
        village?.Value = isFree ? "blocks_free".Translate() : "blocks_village".Translate().Format(guide.Finished, guide.Count);
        planCount?.Value = built < all ? $"{built} / {all}" : "blocks_ready".Translate();
        planFill?.FillAmount = (float)built / Math.Max(all, 1);
        hints?.SetActive(_isAsked ?? guide.Finished == 0);
        idea?.Object.SetActive(hints?.ActiveSelf != true && (guide.Idea != null || isFree));
        ideaHead?.Value = (guide.Idea == null ? "blocks_idea_none" : guide.IsIdeaNew ? "blocks_idea_new" : "blocks_idea").Translate();
        ideaHead?.Color = guide.IsIdeaNew ? newColor : _headColor;
        ideaTitle?.Value = (guide.Idea?.title ?? "blocks_idea_tomorrow").Translate();
    }

    protected override void OnFrame()
    {
        _guide ??= World.Find<PlanGuide>();
        if (_guide is { } guide && _shown != (guide.Current, guide.Built, guide.Idea, guide.IdeasBuilt, guide.IsTouring))
        {
            _shown = (guide.Current, guide.Built, guide.Idea, guide.IdeasBuilt, guide.IsTouring);
            ShowPlan();
        }

        _field ??= World.Find<FieldController>();
        if (_field == null || _field.Stage == _shownStage) return;
        _shownStage = _field.Stage;
        layer?.Value = (_shownStage + 1).ToString(CultureInfo.InvariantCulture);
    }
}
