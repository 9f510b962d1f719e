namespace Varnok;

/// <summary>A room of the player's with its workplaces. No game uses it.</summary>
public class DataRoom : Data
{
    public DataRoom() => Workplaces.OnChangedCollection += Send;

    public DataWorkplaces Workplaces { get; } = new();

    public bool Bought { get; private set; }

    public override ReferenceRoom? Reference => base.Reference as ReferenceRoom;
}
