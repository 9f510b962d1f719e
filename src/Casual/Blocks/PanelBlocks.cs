using System.Globalization;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>The kinds of blocks to choose from, and the number of the layer on which the player builds.</summary>
public class PanelBlocks : UIBase
{
    public Transform? root;
    public ToggleGroup? toggleGroup;
    public Text? layer;

    /// <summary>What there is to build after, and how far it is.</summary>
    public SceneObject? plan;
    public Text? planTitle;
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
        plan?.SetActive(_guide?.Current != null);
        if (_guide is not { Current: { } current } guide) return;
        planTitle?.Value = current.title.Translate();
        planCount?.Value = $"{guide.Built} / {current.Cells.Count}";
        planFill?.FillAmount = (float)guide.Built / current.Cells.Count;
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
