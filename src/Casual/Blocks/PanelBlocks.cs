using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>The kinds of blocks to choose from.</summary>
public class PanelBlocks : UIBase
{
    public Transform? root;
    public ToggleGroup? toggleGroup;

    protected override void OnStart()
    {
        if (GetDatas<DataBlocks>(ReferenceType.Blocks) is not { } blocks || root == null) return;
        for (var i = 0; i < blocks.Items.Count; i++) UIItemType.ItemBlock.Create(root, blocks.Items[i], toggleGroup, i);
    }
}
