using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>After a storm: how many have fallen, and the hat that it brings or has brought.</summary>
public class WindowSnowStorm : Window
{
    /// <summary>Into the next storm, or the same one again; after the last one to a level that lacks stars.</summary>
    public Button? go;
    public Text? goLabel;

    /// <summary>The same one, when a new one has come.</summary>
    public Button? again;
    public Text? title;

    /// <summary>The record.</summary>
    public Text? best;
    public Text? advice;
    public Image? hatIcon;
    public Text? hatName;
    public Text? hatNews;

    /// <summary>Which storm is next.</summary>
    public Text? next;

    /// <summary>Show behind a new hat.</summary>
    public SceneObject? rays;
    public SceneObject? fireworks;

    public WeaponShelf? weapons;

    private StormResult? _result;
    private string? _advice;

    public override void Init()
    {
        base.Init();
        go.OnPress(static () => Pages.Open(Page.GameMode));
        again.OnPress(() =>
        {
            Campaign.Choose(_result!.Storm);
            Pages.Open(Page.GameMode);
        });
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        (_result, _advice) = (parameters.Get<StormResult>(), parameters.Str());
        Fill();
    }

    /// <summary>Writes everything, also after a change of the language.</summary>
    public void Fill()
    {
        if (_result is not { Storm: { } storm } result) return;
        var isNew = result.Hat != null;
        var isNext = Campaign.Storm != storm;
        var toGo = storm.goal - (storm.Record?.Falls ?? 0);
        title?.Value = "aim_storm_fallen".Translate().Format(result.Falls);
        best?.Value = result.IsRecord ? "aim_storm_record".Translate() : "aim_storm_best".Translate().Format(storm.Record?.Best);
        advice?.Value = !isNew ? _advice.Translate() : Campaign.Storm != null ? "" : End();
        goLabel?.Value = (isNext ? "aim_next" : "aim_again").Translate();
        again?.Object.SetActive(isNext);
        next?.Value = Campaign.NextText;
        var hat = Hats.Of(storm);
        hatIcon.Show(hat?.Icon);
        hatIcon?.Color = Color.White.WithAlpha(toGo > 0 ? 0.6f : 1);
        hatName?.Value = (hat?.name).Translate();
        hatNews?.Value = isNew ? "aim_new_hat".Translate() : toGo > 0 ? "aim_storm_to_go".Translate().Format(toGo) : "aim_yours".Translate();
        rays?.SetActive(isNew);
        fireworks?.SetActive(isNew);
        weapons?.Show();

        // After the last storm only stars are left.
        static string End() => $"{"aim_storm_end".Translate()}\n{"aim_about".Translate().Format("aim_crown".Translate(), "aim_stars".Translate().Format(Campaign.Stars, Campaign.AllStars))}";
    }
}
