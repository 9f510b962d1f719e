using Varnok.Engine;

namespace Varnok;

/// <summary>What is behind a collider in the arena: somebody of a group, a gift, a power-up, or something that breaks.</summary>
public class ColliderInfoHaslow : ColliderInfo
{
    private const string ModelPath = "Prefabs/Units/unit_model";

    public bool isGift;
    public bool isBonus;

    private SceneObject? _model;
    private CustomizerHaslow? _customizer;

    public UnitGift? Gift { get; private set; }

    public BonusHaslow? Bonus { get; private set; }

    public Attacker? Attacker { get; set; }

    /// <summary>Called in by the match, and not found in the streets: nobody comes along with it.</summary>
    public bool Spawned { get; set; }

    /// <summary>What is seen of a unit: an object beside it, made when it is first asked for.</summary>
    public override SceneObject? Model
    {
        get
        {
            if (_model.Exists() || IsDestroyed) return _model;
            _model = World.Templates.Create(ModelPath);
            _model.Transform.Position = Transform.Position;
            return _model;
        }
    }

    public CustomizerHaslow? Customizer => _customizer.Exists() ? _customizer : _customizer = Model?.GetComponent<CustomizerHaslow>();

    public new PlayerHaslow? Player
    {
        get => base.Player as PlayerHaslow;
        set => base.Player = value;
    }

    /// <summary>Puts the unit and what is seen of it at a place.</summary>
    public void Place(System.Numerics.Vector3 position)
    {
        Transform.Position = position;
        Model?.Transform.Position = position;
    }

    public override void Init()
    {
        if (isGift) Gift = GetComponent<UnitGift>();
        if (isBonus) Bonus = GetComponent<BonusHaslow>();
        if (isGift || isBonus) Collider = GetComponent<Collider>();
        Attacker = Object.GetComponentInChildren<Attacker>();
        base.Init();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _model?.Destroy();
    }
}
