using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Makes ships that one can sail: the player's, which he chooses on the stand, and others that keep to their ways.</summary>
public class ShipsLoader : UnitsLoaderBase
{
    /// <summary>A ship turns in wide curves and would circle a point for ever.</summary>
    private const float Berth = 10;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.NextUnit) Next(1);
    }

    /// <summary>Shows another ship, round and round, until one has sailed.</summary>
    public void Next(int direction)
    {
        if (IsOnStand) ShowOnStand((currentIndex + direction + Container.Count) % Container.Count);
    }

    protected override void PrepareOwn(SceneObject model) => PrepareUnitModelToControl(model, isMine: true);

    protected override void PrepareModelToSpawn(SceneObject model)
    {
        PrepareUnitModelToControl(model, isMine: false);
        SetAI(model, new AI(model) { Berth = Berth });
    }

    private static void PrepareUnitModelToControl(SceneObject model, bool isMine)
    {
        var body = model.GetOrAdd<Body>();
        (body.Freeze, body.Mass, body.UsesGravity, body.Drag) = (Freeze.Rotation | Freeze.PositionY, 75, false, 0.6f);
        if (model.GetComponent<Collider>() == null) model.AddComponent<SphereCollider>(static hull => (hull.Center, hull.Radius) = (new Vector3(0, 0.95f, 0), 1.9f));

        var settings = model.GetOrAdd<SettingsContainer>();
        settings.SetSetting(SettingName.Speed, new Clamper(10, 10, 10));
        settings.SetSetting(SettingName.Accelerate, new Clamper(3000, 3000, 3000));
        settings.SetSetting(SettingName.Turn, new Clamper(1, 1, 1));
        settings.SetSetting(SettingName.HP, new Clamper(0, 100, 100));

        var controller = model.GetOrAdd<ShipController>();
        controller.IsMine = isMine;
        GameManager?.AddController(controller);
        model.GetOrAdd<HitPointsSystem>().Init();
        model.GetOrAdd<SimpleNetPlayer>();
        model.GetOrAdd<Inventory>().Init();
        model.GetOrAdd<ColliderInfo>();
    }
}
