using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Says something for a moment, and shows the way to a place.</summary>
public class HintLine : VelmoreBase, ISubscriber
{
    private const float Seconds = 6;

    /// <summary>Shown while it says something.</summary>
    public SceneObject? line;

    public Text? text;
    public FollowsPoint? mark;

    /// <summary>What the mark shows.</summary>
    public Image? icon;

    private string _told = "";
    private float _left;

    public void Tell(string key)
    {
        (_told, _left) = (key, Seconds);
        text?.Value = key.Translate();
        line?.SetActive(true);
    }

    /// <summary>Without a goal there is no mark.</summary>
    public void Lead(Transform? goal, Sprite? picture)
    {
        mark?.Target = goal;
        mark?.Object.SetActive(goal != null);
        icon?.Sprite = picture;
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.TranslateAll && _left > 0) text?.Value = _told.Translate();
    }

    protected override void OnStart() => Listen(StaticType.Localization);

    protected override void OnFrame()
    {
        if (_left > 0 && (_left -= World.Time.Delta) <= 0) line?.SetActive(false);
    }
}
