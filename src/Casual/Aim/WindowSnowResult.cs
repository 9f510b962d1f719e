using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>A level is won: a new weapon perhaps, and what comes next.</summary>
public class WindowSnowResult : Window
{
    private const float Rest = 1.6f;
    private const float LongRest = 3.5f;

    /// <summary>To the next level; after the last one to the first page.</summary>
    public Button? go;

    /// <summary>The key that presses it waits a little, and longer at the end of the way.</summary>
    public GoButton? goKey;

    public Text? title;
    public Text? text;

    /// <summary>A weapon that has just been won, or what is nearest: the next weapon or the next boss.</summary>
    public Image? prize;

    /// <summary>A new weapon can also be taken here.</summary>
    public Button? take;

    public Image? prizeIcon;
    public Text? prizeName;
    public Text? prizeNews;
    public Sprite? usual;
    public Sprite? chosen;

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
        go.OnPress(() => Pages.Open(_result is { IsLast: true } ? Page.Base : Page.GameMode));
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
        text?.Value = "aim_level".Translate().Format(result.Level, Campaign.LevelCount);
        goKey?.rest = result.IsLast ? LongRest : Rest;
        end?.SetActive(result.IsLast);
        next?.Value = result.IsLast ? "" : "aim_then".Translate().Format(Campaign.Level + 1, (Campaign.CurrentLevel?.name).Translate());
        weapons?.Show(result.Weapon);
        var (row, news) = Prize(result);
        prize?.Object.SetActive(row != null);
        prize?.Sprite = result.Weapon != null ? chosen : usual;
        take?.Enabled = result.Weapon != null;
        prizeIcon.Show(row?.Icon);
        prizeIcon?.Color = Color.White.WithAlpha(row is ReferenceUnitKelbrin || row == result.Weapon ? 1 : 0.6f);
        prizeName?.Value = (row?.name).Translate();
        prizeNews?.Value = news;
    }

    /// <summary>What has just been won or is nearest, and what to say of it.</summary>
    private static (Reference? Row, string News) Prize(LevelResult result)
    {
        if (result.Weapon != null) return (result.Weapon, "aim_new".Translate());
        var (weapon, (boss, levels)) = (Campaign.NextWeapon, Campaign.NextBoss);
        var wins = (weapon?.wins ?? 0) - Campaign.Won;
        // A boss comes with the level after those, a weapon at once.
        if (boss != null && (weapon == null || wins > levels + 1)) return (boss, levels == 0 ? "aim_soon_now".Translate() : "aim_soon".Translate().Format(levels));
        return weapon != null ? (weapon, "aim_soon".Translate().Format(wins)) : (null, "");
    }
}
