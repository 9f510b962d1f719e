using System.Numerics;
using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>Sways whoever stands on it, so that one sees his face. While something for the back is chosen he shows that.</summary>
public class FacesViewer : VelmoreBase, ISubscriber
{
    /// <summary>Seconds in which he sways to and fro.</summary>
    private const float Period = 9;

    /// <summary>Of the way to the wanted side, in a second.</summary>
    private const float Haste = 4;

    /// <summary>Degrees to either side.</summary>
    public float swing = 24;

    private Quaternion _front;
    private double _age;
    private float _turned;
    private bool _showsBack;

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.SetPage:
                _showsBack = false;
                break;
            case Message.SelectItem when parameters.Get<MessageType>() == MessageType.Request:
                _showsBack = parameters.Get<ItemShopType>() == ItemShopType.ItemBags;
                break;
            case Message.ItemShopClick:
                _showsBack = parameters.Get<ItemShop>()?.Entity.ItemShopType == ItemShopType.ItemBags;
                break;
        }
    }

    protected override void OnStart()
    {
        _front = Transform.LocalRotation;
        Listen(StaticType.UI);
    }

    protected override void OnFrame()
    {
        _age += World.Time.Delta;
        _turned += ((_showsBack ? 180 : 0) - _turned) * Math.Min(1, Haste * World.Time.Delta);
        Transform.LocalRotation = _front * Angles.FromEuler(new Vector3(0, _turned + (swing * (float)Math.Sin(_age / Period * Math.Tau)), 0));
    }
}
