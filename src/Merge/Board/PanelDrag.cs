using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Shows what is dragged under the pointer.</summary>
public class PanelDrag : UIBase, ISubscriber
{
    public RectTransform? rect;

    public Image? icon;

    private bool _drag;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.DragEvent) return;
        var dragged = parameters.Get<IDraggableObject>();
        if (dragged != null)
        {
            Object.SetAsLastSibling();
            icon.Show(dragged.Icon);
            Size(dragged.RectTransform);
        }

        _drag = dragged != null;
        icon?.Object.SetActive(_drag);
        Move();
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        icon?.Object.SetActive(false);
    }

    protected override void OnFrame() => Move();

    /// <summary>Places in the world of the interface are window pixels, like those of the pointer.</summary>
    private void Move()
    {
        if (_drag && rect != null) rect.Position = new Vector3(World.Input.PointerPosition, 0);
    }

    /// <summary>As large as on the board.</summary>
    private void Size(RectTransform dragged)
    {
        if (rect == null) return;
        var size = new Vector3(dragged.Size, 0) * dragged.WorldScale / Transform.WorldScale;
        rect.Size = new Vector2(size.X, size.Y);
    }
}
