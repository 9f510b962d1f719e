using System.Collections;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>A level of the silo, without anything to save.</summary>
public class DataSilo : Data<ReferenceSilo>;

/// <summary>
/// Fills while the player is away, up to what its level holds: a second helping of what the plots keep anyway. Emptied
/// by hand, and with every season.
/// </summary>
public class DataSilos() : DataCollection<DataSilo>(ReferenceType.Silos), ISubscriber
{
    /// <summary>The shortest absence that counts, in seconds.</summary>
    private const double ShortestAbsence = 60;

    /// <summary>The last moment at which the player was here, or had not emptied the silo yet.</summary>
    [Saved]
    private double _lastActiveTS;

    public event Action? OnLevelBought;
    public event Action? OnIdle;
    public event Action? OnCollected;

    [Saved]
    public bool SiloReceived { get; set; }

    /// <summary>Which picture it has reached, from 0 on.</summary>
    [Saved]
    public long CurrentGrade { get; private set; }

    [Saved]
    public long CurrentLevel { get; private set; }

    /// <summary>The gold that waits. The stamp tells how much there was.</summary>
    public double IdleProfit { get; private set; }

    /// <summary>How the silo looks at a grade, counted from 0.</summary>
    public string PictureOf(long grade) => $"{((ReferenceSilos)Reference!).siloIconsPath}_{grade + 1}";

    /// <summary>In order, without those that another version of the game has left in the file.</summary>
    public IEnumerable<DataSilo> Levels => ItemsSorted.Cast<DataSilo>().Where(static silo => silo.Reference != null);

    public DataSilo CurrentSilo => Levels.ElementAt((int)CurrentLevel);

    public DataSilo? NextSilo => Levels.ElementAtOrDefault((int)CurrentLevel + 1);

    public bool MaxLevel => NextSilo == null;

    public override void Initialization()
    {
        base.Initialization();
        if (_lastActiveTS < 1) SaveTS();
        ExtensionsBase.AddSubscriber(StaticType.UI, this);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) VelmoreBase.Coroutines?.StartStaticCoroutine(this, Ticks());
    }

    public void SaveTS()
    {
        _lastActiveTS = ExtensionMethods.CurrentTime();
        Send();
    }

    public void Collect(double multiply)
    {
        DataLorrish.Current.AddGold(IdleProfit * multiply);
        Reset();
    }

    /// <summary>Empties it without paying.</summary>
    public void Reset()
    {
        IdleProfit = 0;
        SaveTS();
        OnCollected?.Invoke();
    }

    /// <summary>Buys the next level.</summary>
    public bool Buy(IPayer payer)
    {
        if (NextSilo?.Reference is not { } next || !next.price.Pay(payer)) return false;
        if (next.levelUp) CurrentGrade++;
        CurrentLevel++;
        OnLevelBought?.Invoke();
        Send();
        return true;
    }

    public override void Extract(JsonMap document)
    {
        base.Extract(document);
        CurrentLevel = Math.Clamp(CurrentLevel, 0, Reference!.Items.Count - 1);
    }

    private IEnumerator Ticks()
    {
        while (true)
        {
            yield return new WaitSeconds(1);
            Tick();
        }
    }

    /// <summary>While the game runs it stamps every second, so only time away fills the silo.</summary>
    private void Tick()
    {
        var away = Math.Min(ExtensionMethods.CurrentTime() - _lastActiveTS, CurrentSilo.Reference!.period * 60.0);
        if (!SiloReceived || away < ShortestAbsence)
        {
            SaveTS();
            return;
        }

        if (IdleProfit != 0) return;
        IdleProfit = away * DataLorrish.Current.Slots.EarningPerSecond;
        if (IdleProfit != 0) OnIdle?.Invoke();
        // Whoever is hired after this is not paid for the time before.
        else SaveTS();
    }
}
