using Varnok.Engine;

namespace Varnok;

/// <summary>A weapon that is held, with the parts that a hand takes off.</summary>
public class ModelWeapon : Model, IWeaponModel
{
    public WeaponClass weaponClass;
    public ModulesController modulesController = new();

    private Animator? _animator;

    public override ModelType Type => ModelType.Weapon;

    public WeaponClass WeaponClass => weaponClass;

    public Animator? Animator => _animator ??= GetComponent<Animator>();

    public IModulesController ModulesController => modulesController;
}
