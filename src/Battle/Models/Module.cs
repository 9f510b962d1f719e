using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A part of a weapon with its place on it. It may be in a hand meanwhile, or lie on the ground.</summary>
public class Module : IModule
{
    public string name = "";
    public ModuleSlot slot;

    /// <summary>Its place on the weapon.</summary>
    public Transform? point;

    public Transform? currentTransform;
    public bool movePointToModule = true;
    public Transform? handPointPattern;

    public ModuleSlot Slot => slot;
    public bool MovePointToModule => movePointToModule;
    public Transform? CurrentTransform => currentTransform;
    public Transform? HandPointPattern => handPointPattern;

    public void PutIntoPoint(Transform? point)
    {
        if (currentTransform == null) return;
        currentTransform.Object.GetComponent<Body>()?.DestroyComponent();
        currentTransform.Object.SetParent((point ?? this.point)?.Object, keepWorld: false);
        (currentTransform.LocalPosition, currentTransform.LocalEuler) = (Vector3.Zero, Vector3.Zero);
    }
}

/// <summary>A weapon's parts by their places; of two in one place the later counts.</summary>
public class ModulesController : IModulesController
{
    public List<Module> modules = [];

    private Dictionary<ModuleSlot, Module>? _dictionary;

    public IModule? GetModule(ModuleSlot slot)
    {
        if (_dictionary == null)
        {
            _dictionary = [];
            foreach (var module in modules) _dictionary[module.Slot] = module;
        }

        return _dictionary.GetValueOrDefault(slot);
    }
}
