using System.Globalization;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>The kinds of blocks to choose from, the number of the layer on which the player builds, and what he sees of the others.</summary>
public class PanelBlocks : UIBase
{
    public Transform? root;
    public ToggleGroup? toggleGroup;
    public Text? layer;

    /// <summary>Strikes out the key that looks through the other layers, while they are whole.</summary>
    public SceneObject? throughOff;

    /// <summary>Strikes out the grid's key while there is none.</summary>
    public SceneObject? gridOff;

    private FieldController? _field;
    private int _shownStage = -1;

    protected override void OnStart()
    {
        if (GetDatas<DataBlocks>(ReferenceType.Blocks) is not { } blocks || root == null) return;
        for (var i = 0; i < blocks.Items.Count; i++) UIItemType.ItemBlock.Create(root, blocks.Items[i], toggleGroup, i);
    }

    protected override void OnFrame()
    {
        _field ??= World.Find<FieldController>();
        if (_field == null) return;
        throughOff?.SetActive(!_field.IsSeenThrough);
        gridOff?.SetActive(_field.plane is { ActiveSelf: false });
        if (_field.Stage == _shownStage) return;
        _shownStage = _field.Stage;
        layer?.Value = (_shownStage + 1).ToString(CultureInfo.InvariantCulture);
    }
}
