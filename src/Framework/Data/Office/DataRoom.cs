namespace Varnok;

/// <summary>A room of the player's with its workplaces.</summary>
public class DataRoom : Data
{
    public DataRoom(JsonMap? dictionary)
    {
        Workplaces.OnChangedCollection += Send;
        Deserealize(dictionary);
    }

    public DataRoom(string id, ReferenceRoom row) : base(id, row) => Workplaces.OnChangedCollection += Send;

    public bool Bought { get; private set; }

    public DataWorkplaces Workplaces { get; } = new();

    public override ReferenceRoom? Reference => base.Reference as ReferenceRoom;

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["workplaces"] = Workplaces.Serialize();
        dictionary["bought"] = Bought;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        Workplaces.Load("workplaces", dictionary);
        Bought = dictionary.Extract<bool>("bought");
    }
}
