namespace Varnok;

/// <summary>A player on a leaderboard.</summary>
public class DataMember : Data
{
    public DataMember(JsonMap? dictionary) => Deserealize(dictionary);

    public DataMember(string id, ReferenceMember row) : base(id, row) { }

    /// <summary>From 0.</summary>
    public long Place { get; set; }

    public string PlayerId { get; set; } = "";
    public string Nick { get; set; } = "";
    public override double Score { get; set; }

    /// <summary>This member is the player of this game.</summary>
    public bool IsMe { get; set; }

    /// <summary>The member is out.</summary>
    public bool IsDead { get; set; }

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["id"] = PlayerId;
        dictionary["nick"] = Nick;
        dictionary["score"] = Score;
        dictionary["isMe"] = IsMe;
        dictionary["place"] = Place;
        dictionary["isDead"] = IsDead;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        PlayerId = Id;
        Nick = dictionary.Extract<string>("nick") ?? "";
        Score = dictionary.Extract<double>("score");
        IsMe = dictionary.Extract<bool>("isMe");
        Place = dictionary.Extract<long>("place");
        IsDead = dictionary.Extract<bool>("isDead");
    }
}
