namespace Varnok;

/// <summary>The player's quests.</summary>
public class DataQuests() : DataCollection<DataQuest>(ReferenceType.Quests)
{
    public override void Load(JsonMap? document)
    {
        base.Load(document);
        if (VelmoreBase.Profile is { } profile) Attach(profile);
    }

    /// <summary>Starts those quests afresh whose period is over.</summary>
    public void Renew()
    {
        foreach (var quest in All) quest.Reference?.Renew();
    }

    /// <summary>Starts the quests that don't wait for the game to start them.</summary>
    public void Attach(IPayer payer)
    {
        foreach (var quest in All)
            if (quest.Reference?.checkOnInit == true) quest.Init(payer);
    }
}
