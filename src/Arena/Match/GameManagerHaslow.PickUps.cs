using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Power-ups and gifts that lie in the town during a match.</summary>
public partial class GameManagerHaslow
{
    private const string GiftPath = "Prefabs/Gifts/unit_gift";

    /// <summary>Share of the screen at its edge where something is not yet in sight.</summary>
    private const float Margin = 0.04f;

    /// <summary>Templates of the power-ups.</summary>
    public List<string> bonuses = [];

    /// <summary>Seconds between two waves.</summary>
    public float bonusesTimer = 10;

    /// <summary>How many come with a wave.</summary>
    public Clamper bonusesRandom = new(0, 1, 3);

    /// <summary>With so many in the town no wave comes.</summary>
    public int bonusesMax = 20;

    /// <summary>Template of what lies in the middle of a street party.</summary>
    public string party = "";

    public Clamper giftsCount = new(3, 8, 8);
    public List<DataUnitGift> dataUnitGifts = [];

    private readonly List<SceneObject> _bonusesOnScene = [];
    private readonly List<SceneObject> _gifts = [];

    /// <summary>What lies in the middle of the street party.</summary>
    public SceneObject? Party { get; private set; }

    private List<DataUnitGift> MissingGifts => dataUnitGifts.FindAll(static gift => Payer is { } payer && gift.DataUnit is { } unit && !unit.Available(payer));

    public override void RemoveBonus(SceneObject bonus) => _bonusesOnScene.Remove(bonus);

    /// <summary>What is in sight comes first. A street party is worth a longer way, and so are statues on the day that is theirs.</summary>
    public override SceneObject? GetNearBonus(Vector3 position)
    {
        if (Party.Exists()) return Party;
        var statues = _gifts.Where(static gift => gift.ActiveSelf);
        return (Day is { statues: > 0 } && statues.Any() ? statues : _bonusesOnScene.Concat(statues))
            .MinBy(item => (!MeetingPlaces.IsSeen(item.Transform.Position, -Margin), Vector3.DistanceSquared(item.Transform.Position, position)));
    }

    public void StartParty(Vector3 place)
    {
        if (World.Templates.Find(party) == null) return;
        EndParty();
        Party = PutDown(party, place);
        if (Party != null) _bonusesOnScene.Add(Party);
    }

    /// <summary>Whom nobody fetched goes home, and so does what lies there.</summary>
    public void EndParty()
    {
        if (!Party.Exists()) return;
        RemoveBonus(Party!);
        Party!.Destroy();
    }

    private IEnumerator SpawnBonuses()
    {
        var (kinds, wave, most) = Day is { bonuses.Count: > 0 } day ? (day.bonuses, day.wave, day.most) : (bonuses, bonusesRandom, bonusesMax);
        while (true)
        {
            for (var i = 0; _bonusesOnScene.Count < most + 2 && (i > 0 || _bonusesOnScene.Count < most) && wave.RandomValue() > i; i++)
                if (kinds.RandomElement() is { } path && PutDown(path) is { } bonus) _bonusesOnScene.Add(bonus);
            yield return new WaitSeconds(bonusesTimer);
        }
    }

    /// <summary>Statues of looks that the player does not have yet; the first of them are the most frequent.</summary>
    private IEnumerator SpawnGifts()
    {
        var candidates = MissingGifts;
        if (candidates.Count == 0) yield break;
        for (var left = Day is { statues: > 0 and var many } ? many : (int)giftsCount.RandomValue(); left > 0; left--)
        {
            if (PutDown(GiftPath) is { } gift)
            {
                gift.GetComponent<UnitGift>()?.Init(candidates.RandomWeightElement()!);
                _gifts.Add(gift);
            }

            yield return null;
        }

        if (Day is not { admirers: > 0 and var admirers }) yield break;
        // Once there are people in the town.
        yield return new WaitSeconds(2);
        foreach (var gift in _gifts.ToList())
        {
            Dispatcher?.Gather(gift.Transform, admirers);
            yield return null;
        }
    }

    private SceneObject? PutDown(string path, Vector3? place = null)
    {
        if ((place ?? RespawnController?.GetPoint(-1, 2)?.Position) is not { } point || World.Templates.Find(path) is not { } template) return null;
        var item = template.Create(null);
        item.Transform.Position = point with { Y = 0 };
        return item;
    }

    private void RemovePickUps()
    {
        foreach (var item in _gifts.Concat(_bonusesOnScene)) item.Destroy();
        _gifts.Clear();
        _bonusesOnScene.Clear();
    }
}
