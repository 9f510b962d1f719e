using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>During a level: hearts, who is still to come, and the one key as long as the player may not know it.</summary>
public class PanelSnowBattle : Window
{
    public List<Image> hearts = [];
    public Text? left;

    /// <summary>How many have fallen by the head, of those that the third star asks for. In a storm: how many in all tries, of those that its hat asks for, and then the record.</summary>
    public Text? goal;

    public Image? goalIcon;
    public Sprite? head;
    public Text? level;

    /// <summary>What is special about the level.</summary>
    public Text? levelName;

    /// <summary>Gives the level up, as the back key does.</summary>
    public Button? leave;

    /// <summary>Hearts that come to help when all others are gone.</summary>
    public SceneObject? spare;

    public Text? spareCount;

    /// <summary>How much strength the boss has left.</summary>
    public Slider? boss;

    public Image? bossIcon;

    /// <summary>Tells what to press.</summary>
    public SceneObject? hint;

    private SnowBattle? _battle;
    private int _shown;
    private long _spare;

    public override void Init()
    {
        base.Init();
        leave.OnPress(static () => Pages.Open(Page.Base));
        _battle = ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager);
        _battle?.Changed += Fill;
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Write();
        Fill();
    }

    /// <summary>Which level it is, also after a change of the language.</summary>
    public void Write()
    {
        level?.Value = Campaign.LevelText;
        levelName?.Value = (Campaign.CurrentLevel?.name).Translate();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _battle?.Changed -= Fill;
    }

    /// <summary>A heart has come back.</summary>
    private void Beat(Transform heart)
    {
        heart.LocalScale = new Vector3(2);
        World.Tweens.Scale(heart, Vector3.One, 0.6f).Ease = Easing.OutBack;
    }

    private void Fill()
    {
        if (_battle == null || !OnScreen) return;
        for (var i = 0; i < hearts.Count; i++) hearts[i].Color = i < _battle.Hearts ? Color.White : new Color(0.1f, 0.12f, 0.3f, 0.45f);
        if (_battle.SpareHearts < _spare) Beat(hearts[0].Transform);
        _spare = _battle.SpareHearts;
        spare?.SetActive(_spare > 0);
        spareCount?.Value = $"+ {_spare}";
        if (_battle.Hearts == _shown + 1) Beat(hearts[_shown].Transform);
        _shown = _battle.Hearts;
        var storm = _battle.Storm;
        left?.Value = $"{(storm == null ? _battle.Left : _battle.Falls)}";
        var (done, asked) = storm == null ? (_battle.HeadFalls, _battle.HeadsForStar) : (storm.Record?.Falls ?? 0, storm.goal);
        goal?.Value = storm != null && done > asked ? $"{storm.Record?.Best}" : $"{done}/{asked}";
        goal?.Color = done >= asked ? Theme.Gold : Color.White;
        if (_battle.NewHat is { } hat) levelName?.Value = "aim_about".Translate().Format("aim_new_hat".Translate(), hat.name.Translate());
        goalIcon?.Sprite = head;
        if (storm != null) goalIcon.Show(done > asked ? "aim/crown" : Hats.Of(storm)?.Icon);
        boss?.Object.SetActive(_battle.Boss != null);
        if (_battle.Boss is { } snowman)
        {
            bossIcon.Show(snowman.Row.Icon);
            boss?.Value = snowman.Strength;
        }

        hint?.SetActive(Campaign.Won == 0);
    }
}
