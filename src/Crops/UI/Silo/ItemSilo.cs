using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>One of the looks that the silo takes on.</summary>
public class ItemSilo : UIBase, IUIItem, IUIItemRect
{
    public Image? icon;
    public Image? checker;

    public UIItemType ItemType => UIItemType.ItemSilo;

    public void Initialize(params object?[] parameters)
    {
        var grade = parameters.Int();
        var silos = DataLorrish.Current.Silos;
        if (silos.CurrentGrade >= grade) icon!.Color = checker!.Color = Color.White;
        icon.Show(silos.PictureOf(grade));
        var size = (grade / 25f) + 0.6f;
        Transform.LocalScale = new Vector3(size, size, 1);
    }

    public void DestroySelf() => Object.Destroy();
}
