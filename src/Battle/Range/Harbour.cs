using System.Collections;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Where the player chooses a ship and puts to sea.</summary>
public class Harbour : VelmoreBase, ISubscriber
{
    public ShipsLoader? ships;

    /// <summary>Shown until he sails.</summary>
    public SceneObject? choice;

    /// <summary>The water along the player's ship, heard while it makes way.</summary>
    public SoundSettingsContinuous? wash;

    public Button? next;
    public Button? previous;
    public Button? sail;

    /// <summary>In a battle the mouse looks around, and here it must choose.</summary>
    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SetPage && choice.Exists()) FreeCursor(true);
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        FreeCursor(true);
        next.OnPress(() => ships?.Next(1));
        previous.OnPress(() => ships?.Next(-1));
        sail.OnPress(PutToSea);
        if (ships != null) StartRoutine(Open(ships));
    }

    protected override void OnFrame()
    {
        if (wash == null || GameManager?.Current is not ShipController { IsMine: true } ship) return;
        wash.Transform.Position = ship.Transform.Position;
        wash.Play(ship.GetComponent<Body>()?.Velocity.Length() ?? 0, SoundContinuousType.None);
    }

    /// <summary>The loader would go on into the next scene.</summary>
    protected override void OnDestroy()
    {
        if (!ships.Exists()) return;
        ships.RemoveUnit();
        ships.Object.Destroy();
    }

    private static void FreeCursor(bool value) => ExtensionsBase.Instance<ICursorController>(StaticType.CursorController)?.EnableCursor(value);

    private static IEnumerator Open(ShipsLoader ships)
    {
        while (ships.Container.Count == 0)
        {
            yield return null;
            ships.Load();
        }

        ships.Show();
        ships.Reaction(Message.LevelLoaded, []);
    }

    private void PutToSea()
    {
        // Only hidden, it would be there again after a look at the menu.
        choice?.Destroy();
        FreeCursor(false);
        ships?.Reaction(Message.ToBattle, []);
    }
}
