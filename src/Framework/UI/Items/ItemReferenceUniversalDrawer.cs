using Varnok.Engine;

namespace Varnok;

/// <summary>Shows picture and amount of any record that the template names. No game uses it.</summary>
public class ItemReferenceUniversalDrawer : UIBase
{
    public ReferenceGetter? getter;
    public Image? icon;
    public Text? text;

    /// <summary>The record's text is a key.</summary>
    public bool needTranslate;

    private Data? _data;

    protected override void OnStart()
    {
        _data = getter?.Data;
        if (_data == null) return;
        Follow(_data, Draw);
        Draw();
    }

    private void Draw()
    {
        icon.Show((_data!.Reference as ReferenceIcon)?.Icon);
        text?.Value = needTranslate ? _data.AmountString.Translate() : _data.AmountString;
    }
}
