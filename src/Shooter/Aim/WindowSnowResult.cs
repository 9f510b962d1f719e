using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>A level is won: its stars, a new weapon perhaps, and after the last level those of the whole way.</summary>
public class WindowSnowResult : Window
{
    private const float Rest = 1.6f;
    private const float LongRest = 3.5f;

    public Button? go;
    public Text? goLabel;

    /// <summary>The key that presses it waits a little, and longer at the end of the way.</summary>
    public GoButton? goKey;

    /// <summary>The same level once more, for a star that is missing.</summary>
    public Button? again;
    public Text? againLabel;
    public Text? title;
    public Text? text;

    /// <summary>How to get the stars that are missing.</summary>
    public Text? advice;

    /// <summary>For the level, for an unhurt player, for hits in the head.</summary>
    public List<Image> stars = [];
    public Sprite? star;
    public Sprite? noStar;

    /// <summary>A weapon or hat that has just been won, or what is nearest: the next weapon or the next boss. At the end of the way a crown waits for all stars.</summary>
    public SceneObject? weapon;

    /// <summary>A new weapon can also be taken here.</summary>
    public Button? take;

    public Image? weaponIcon;
    public Text? weaponName;
    public Text? weaponNews;
    public Sprite? crown;

    /// <summary>Shows while a daily gift waits on the first page.</summary>
    public SceneObject? gift;

    /// <summary>What waits in the next level.</summary>
    public Text? next;

    /// <summary>To choose from for the next level.</summary>
    public WeaponShelf? weapons;

    /// <summary>Shows at the end of the way, and with the last star.</summary>
    public SceneObject? end;

    /// <summary>Show with each hat.</summary>
    public SceneObject? fireworks;

    private LevelResult? _result;

    public override void Init()
    {
        base.Init();
        go.OnPress(static () => Pages.Open(Page.GameMode));
        again.OnPress(Again);
        take.OnPress(() => weapons?.Take(_result?.Weapon));
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _result = parameters.Get<LevelResult>();
        Fill();
    }

    /// <summary>Writes everything, also after a change of the language.</summary>
    public void Fill()
    {
        if (_result is not { } result) return;
        var isGreat = result.IsLast || result.Hats.Any(static hat => hat.stars == Campaign.AllStars);
        title?.Value = (isGreat ? "aim_end" : "aim_won").Translate();
        text?.Value = result.IsLast || Campaign.Won == Campaign.LevelCount
            ? "aim_stars".Translate().Format(Campaign.Stars, Campaign.AllStars)
            : "aim_level".Translate().Format(result.Level, Campaign.LevelCount);
        goLabel?.Value = "aim_next".Translate();
        againLabel?.Value = "aim_again".Translate();
        weapons?.Show(result.Weapon);
        bool[] won = [true, result.IsUnhurt, result.IsHeads];
        goKey?.rest = result.IsLast ? LongRest : Rest;
        advice?.Value = string.Join('\n', Advice(result));
        for (var i = 0; i < stars.Count; i++) stars[i].Sprite = won[i] ? star : noStar;
        end?.SetActive(isGreat);
        fireworks?.SetActive(result.Hats.Count > 0);
        gift?.SetActive(ExtensionsBase.Instance<DailyBonusKelbrin>(StaticType.DailyBonus)?.IsDue == true);
        next?.Value = Campaign.NextText;
        var (prize, news) = Prize(result);
        weaponIcon?.Sprite = crown;
        weaponIcon?.Show(prize?.Icon);
        weaponIcon?.Color = Color.White.WithAlpha(prize is null or ReferenceUnitKelbrin || prize == result.Weapon || result.Hats.Contains(prize) ? 1 : 0.6f);
        weaponName?.Value = (prize?.name ?? "aim_crown").Translate();
        weaponNews?.Value = news;
    }

    /// <summary>At most two lines: what else is new, and how to get the missing stars.</summary>
    private static IEnumerable<string> Advice(LevelResult result)
    {
        // What is shown in the picture needs no line.
        var lines = result.Hats.Skip(result.Weapon == null ? 1 : 0).Select(static hat => "aim_about".Translate().Format("aim_new_hat".Translate(), hat.name.Translate())).ToList();
        if (result.IsLast) return [.. lines.Take(1), "aim_end_storm".Translate()];
        if (!result.IsUnhurt) lines.Add("aim_star_unhurt".Translate());
        if (!result.IsHeads) lines.Add("aim_star_heads".Translate());
        return lines.Take(2);
    }

    /// <summary>What has just been won or is nearest, and what to say of it.</summary>
    private static (Reference? Prize, string News) Prize(LevelResult result)
    {
        if (result.Weapon != null) return (result.Weapon, "aim_new".Translate());
        if (result.Hats is [var hat, ..]) return (hat, "aim_new_hat".Translate());
        var (weapon, (boss, levels)) = (Campaign.NextWeapon, Campaign.NextBoss);
        var (wins, stars) = ((weapon?.wins ?? 0) - Campaign.Won, (weapon?.stars ?? 0) - Campaign.Stars);
        // A boss comes with the level after those, a weapon at once.
        if (boss != null && (weapon == null || Math.Max(wins, stars) > levels + 1)) return (boss, levels == 0 ? "aim_soon_now".Translate() : "aim_soon".Translate().Format(levels));
        if (weapon != null) return (weapon, wins > 0 ? "aim_soon".Translate().Format(wins) : StarsToGo(weapon.stars));
        return Hats.NextForStars is { } starry ? (starry, StarsToGo(starry.stars)) : (null, "aim_yours".Translate());

        static string StarsToGo(long stars) => "aim_soon_stars".Translate().Format(stars - Campaign.Stars);
    }

    private void Again()
    {
        Campaign.Choose((_result?.Level ?? 1) - 1);
        Pages.Open(Page.GameMode);
    }
}
