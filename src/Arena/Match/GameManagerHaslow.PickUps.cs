using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Power-ups and gifts that lie in the town during a match.</summary>
public partial class GameManagerHaslow
{
    private const string GiftPath = "Prefabs/Gifts/unit_gift";

    /// <summary>Templates of the power-ups.</summary>
    public List<string> bonuses = [];

    /// <summary>Seconds between two waves.</summary>
    public float bonusesTimer = 10;

    /// <summary>How many come with a wave.</summary>
    public Clamper bonusesRandom = new(0, 1, 3);

    /// <summary>With so many in the town no wave comes.</summary>
    public int bonusesMax = 20;

    public Clamper giftsCount = new(3, 8, 8);
    public List<DataUnitGift> dataUnitGifts = [];

    private readonly List<SceneObject> _bonusesOnScene = [];
    private readonly List<SceneObject> _gifts = [];

    public override void RemoveBonus(SceneObject bonus) => _bonusesOnScene.Remove(bonus);

    public override SceneObject? GetNearBonus(Vector3 position) =>
        _bonusesOnScene.MinBy(bonus => Vector3.DistanceSquared(bonus.Transform.Position, position));

    private IEnumerator SpawnBonuses()
    {
        while (true)
        {
            for (var i = 0; (i > 0 || _bonusesOnScene.Count < bonusesMax) && bonusesRandom.RandomValue() > i; i++)
                if (bonuses.RandomElement() is { } path && PutDown(path) is { } bonus) _bonusesOnScene.Add(bonus);
            yield return new WaitSeconds(bonusesTimer);
        }
    }

    /// <summary>Statues of looks that the player does not have yet; the first of them are the most frequent.</summary>
    private IEnumerator SpawnGifts()
    {
        var candidates = dataUnitGifts.FindAll(static gift => Payer is { } payer && gift.DataUnit is { } unit && !unit.Available(payer));
        if (candidates.Count == 0) yield break;
        for (var left = (int)giftsCount.RandomValue(); left > 0; left--)
        {
            if (PutDown(GiftPath) is { } gift)
            {
                gift.GetComponent<UnitGift>()?.Init(candidates.RandomWeightElement()!);
                _gifts.Add(gift);
            }

            yield return null;
        }
    }

    private SceneObject? PutDown(string path)
    {
        if (RespawnController?.GetPoint(-1, 2)?.Position is not { } point || World.Templates.Find(path) is not { } template) return null;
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
