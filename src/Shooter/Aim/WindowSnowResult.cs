using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>A level is won: its stars, a new weapon perhaps, and after the last level those of the whole way.</summary>
public class WindowSnowResult : Window
{
    public Button? go;
    public Text? goLabel;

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

    /// <summary>A weapon that has just been won, or what is nearest: the next weapon or the next boss. At the end of the way a crown waits for all stars.</summary>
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

    /// <summary>Shows at the end of the way.</summary>
    public SceneObject? end;

    private LevelResult? _result;

    public override void Init()
    {
        base.Init();
        go.OnPress(Go);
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
        title?.Value = (result.IsLast ? "aim_end" : "aim_won").Translate();
        text?.Value = result.IsLast || Campaign.Won == Campaign.LevelCount
            ? "aim_stars".Translate().Format(Campaign.Stars, Campaign.AllStars)
            : "aim_level".Translate().Format(result.Level, Campaign.LevelCount);
        goLabel?.Value = "aim_next".Translate();
        againLabel?.Value = "aim_again".Translate();
        weapons?.Show(result.Weapon);
        bool[] won = [true, result.IsUnhurt, result.IsHeads];
        advice?.Value = string.Join('\n', new[] { result.IsUnhurt ? "" : "aim_star_unhurt".Translate(), result.IsHeads ? "" : "aim_star_heads".Translate() }.Where(static line => line.Length > 0));
        for (var i = 0; i < stars.Count; i++) stars[i].Sprite = won[i] ? star : noStar;
        end?.SetActive(result.IsLast);
        gift?.SetActive(ExtensionsBase.Instance<DailyBonusKelbrin>(StaticType.DailyBonus)?.IsDue == true);
        next?.Value = "aim_then".Translate().Format(Campaign.Level + 1, (Campaign.CurrentLevel?.name).Translate());
        var (weapon, (boss, levels)) = (result.Weapon ?? Campaign.NextWeapon, Campaign.NextBoss);
        var winsToGo = (weapon?.wins ?? 0) - Campaign.Won;
        var starsToGo = (weapon?.stars ?? Campaign.AllStars) - Campaign.Stars;
        // A boss comes with the level after those, a weapon at once.
        var isBoss = result.Weapon == null && boss != null && (weapon == null || Math.Max(winsToGo, starsToGo) > levels + 1);
        Reference? shown = isBoss ? boss : weapon;
        weaponIcon?.Sprite = crown;
        weaponIcon?.Show(shown?.Icon);
        weaponIcon?.Color = Color.White.WithAlpha(result.Weapon == null && weapon == shown && shown != null ? 0.6f : 1);
        weaponName?.Value = (shown?.name ?? "aim_crown").Translate();
        weaponNews?.Value = result.Weapon != null ? "aim_new".Translate()
            : isBoss && levels == 0 ? "aim_soon_now".Translate()
            : isBoss || winsToGo > 0 ? "aim_soon".Translate().Format(isBoss ? levels : winsToGo)
            : starsToGo > 0 ? "aim_soon_stars".Translate().Format(starsToGo) : "aim_yours".Translate();
    }

    private void Again()
    {
        Campaign.Choose((_result?.Level ?? 1) - 1);
        Pages.Open(Page.GameMode);
    }

    /// <summary>Whoever is at the end chooses on the first page which stars he still wants.</summary>
    private void Go() => Pages.Open(_result is { IsLast: true } ? Page.Base : Page.GameMode);
}
