using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>During a level: hearts, who is still to come, and the one key as long as the player may not know it.</summary>
public class PanelSnowBattle : Window
{
    public List<Image> hearts = [];
    public Text? left;
    public Text? level;

    /// <summary>What is special about the level.</summary>
    public Text? levelName;

    /// <summary>How much strength the boss has left.</summary>
    public Slider? boss;

    public Image? bossIcon;

    /// <summary>Tells what to press.</summary>
    public SceneObject? hint;

    private SnowBattle? _battle;
    private int _shown;

    public override void Init()
    {
        base.Init();
        _battle = ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager);
        _battle?.Changed += Fill;
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Write();
        Fill();
    }

    /// <summary>The pause. A level that has just ended goes on to its result.</summary>
    public override void Close(float timeout = -1, params object?[] parameters)
    {
        if (_battle is { IsRunning: true }) base.Close(timeout, parameters);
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
        if (_battle.Hearts == _shown + 1) Beat(hearts[_shown].Transform);
        _shown = _battle.Hearts;
        left?.Value = $"{_battle.Left}";
        boss?.Object.SetActive(_battle.Boss != null);
        if (_battle.Boss is { } snowman)
        {
            bossIcon.Show(snowman.Row.Icon);
            boss?.Value = snowman.Strength;
        }

        hint?.SetActive(Campaign.Won == 0);
    }
}
