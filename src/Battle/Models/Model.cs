using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>What a unit, a weapon or a piece of clothing looks like. It knows how it lies in whoever holds it.</summary>
public class Model : Component, IModel
{
    public int id = -1;
    public ModelPointSettings[] settings = [];
    public Vector3 parentPosition = new(-0.13f, 0, 0);
    public Vector3 parentEulerAngles;
    public IKElement[] ikElements = [];
    public AnimatorController? controller;

    private Dictionary<ModelPointType, ModelPointSettings>? _modelPointSettingsDictionary;

    public virtual ModelType Type => ModelType.None;

    public virtual int ID
    {
        get => id;
        set => id = value;
    }

    public virtual Vector3 ParentPosition => parentPosition;

    public virtual Vector3 ParentEulerAngles => parentEulerAngles;

    public virtual IIKElement[] IKElements => ikElements;

    public virtual AnimatorController? Controller => controller;

    public virtual void Init() { }

    public virtual List<IIKElement> GetIKByType(IKType type) => [.. ikElements.Where(element => element.Type == type)];

    public virtual void SetActive(bool value) => Object.SetActive(value);

    /// <summary>What the player holds before his own eyes is seen by a camera of its own.</summary>
    public virtual void SetParent(Transform? parent, ModelPointType pointType)
    {
        if (_modelPointSettingsDictionary == null)
        {
            _modelPointSettingsDictionary = [];
            foreach (var row in settings) _modelPointSettingsDictionary[row.Type] = row;
        }

        var place = _modelPointSettingsDictionary.GetValueOrDefault(pointType);
        Transform.SetParent(parent, place?.LocalPosition ?? Vector3.Zero, place?.LocalEuler ?? Vector3.Zero);
        Object.SetLayer(World.Layers.Index(pointType == ModelPointType.FirstPerson ? "LocalPlayer" : "RemotePlayer"));
    }

    public virtual void DestroySelf() => Object.Destroy();
}
