using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Shows how a trial stands: what is done, the clock, the stars, what the next one asks for, and the way to go.</summary>
public class TrialBoard : VelmoreBase, ISubscriber
{
    /// <summary>Seconds that words stand.</summary>
    public const float HeadlineSeconds = 6;

    private const int Note = 125;
    private const float CheerAhead = 8;
    private const float NoteSeconds = 0.14f;

    /// <summary>Gone while the player looks at a menu; a trial waits for it.</summary>
    public SceneObject? page;

    /// <summary>Shown while there is a trial.</summary>
    public SceneObject? panel;

    /// <summary>Each is shown for a star that the player has.</summary>
    public SceneObject[] stars = [];

    public Text? count;
    public Text? clock;
    public Text? next;
    public Text? headline;

    /// <summary>Stands behind the headline.</summary>
    public SceneObject? words;

    public FollowsPoint? mark;

    /// <summary>Falls round the player for a new star.</summary>
    public Template? cheer;

    private Trial? _trial;
    private float _points;
    private float _told;

    public bool IsSeen => page is { ActiveInHierarchy: true };

    /// <summary>Changes to another trial say what is to be done there.</summary>
    public void Show(Trial trial, string done, float seconds, Transform? goal = null, float points = 0)
    {
        if (_trial != trial)
        {
            (_trial, _points) = (trial, points);
            Renew();
            Tell(trial.task.Translate());
        }
        else if (_points != points)
        {
            _points = points;
            // A star is the player's from the moment that he wins it, also if he leaves early.
            if (trial.Brings(points)) Finish(points);
            else Renew();
        }

        panel?.SetActive(true);
        count?.Value = done;
        clock?.Value = seconds > 0 ? trial.Write(seconds) : "";
        mark?.Target = goal;
        mark?.Below = (_told > 0 ? words : panel)?.Transform as RectTransform;
        mark?.Object.SetActive(goal != null);
    }

    /// <summary>Says what a result is worth, and gives those words.</summary>
    public string Finish(float result, bool aloud = true)
    {
        if (_trial == null) return "";
        var before = _trial.Stars;
        var verdict = _trial.Judge(result);
        Renew();
        if (aloud) Tell(verdict);
        else words?.SetActive(false);
        if (_trial.Stars > before && GameManager?.CurrentTransform is { } player && cheer?.Create() is { } falling) falling.Transform.Position = player.ToWorld(new Vector3(0, 0, CheerAhead));
        StartRoutine(Sing(_trial.Stars > before ? 3 : 1));
        return verdict;
    }

    /// <summary>Says something for a moment.</summary>
    public void Tell(string text)
    {
        headline?.Value = text;
        words?.SetActive(true);
        _told = HeadlineSeconds;
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.TranslateAll || _trial == null) return;
        Renew();
        if (_told > 0) Tell(_trial.task.Translate());
    }

    protected override void OnStart() => Listen(StaticType.Localization);

    protected override void OnFrame()
    {
        if (IsSeen && _told > 0 && (_told -= World.Time.Delta) <= 0) words?.SetActive(false);
    }

    private static IEnumerator Sing(int notes)
    {
        for (var i = 0; i < notes; i++)
        {
            ExtensionsBase.Instance<ISounds>(StaticType.Sounds)?.Play(Note);
            yield return new WaitSeconds(NoteSeconds);
        }
    }

    private void Renew()
    {
        for (var i = 0; i < stars.Length; i++) stars[i].SetActive(i < _trial!.Stars);
        next?.Value = _trial!.Aim(_points);
    }
}
