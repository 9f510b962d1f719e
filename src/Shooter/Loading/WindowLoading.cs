using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Shows where the battle takes place, and tips, until its level is there.</summary>
public class WindowLoading : Window
{
    private const float AlmostDone = 0.95f;

    public Text? title;
    public Text? tip;
    public Text? percentText;
    public Image? percentImage;
    public Image? mapImage;

    private bool _isOnScreen;
    private TipEntity? _shown;
    private Routine? _reading;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.ToBattle:
                _isOnScreen = true;
                if (parameters.Get<IMapEntity>() is { } map) Announce(map);
                Event(Message.GetTip, true);
                break;
            case Message.SendTip when parameters.Get<TipEntity>() is { } next:
                _shown = next;
                tip?.Value = next.Title.Translate();
                Read();
                break;
            case Message.LevelLoading:
                Progress(parameters.Get<float>());
                break;
        }
    }

    /// <summary>The first tip came while the window was hidden.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (_reading is not { IsDone: false }) Read();
    }

    private void Announce(IMapEntity map)
    {
        if (map.PictureSprite is { } picture) mapImage?.Sprite = picture;
        var name = ((IEntity)map).Name;
        title?.Value = name.Length == 0 ? "iConnection".Translate() : name.Translate().ToUpperInvariant();
        Progress(0);
    }

    private void Progress(float share)
    {
        percentImage?.FillAmount = share;
        percentText?.Value = $"{DeviceText.Whole(MathF.Round(share * 100))}%";
        if (share > AlmostDone) _isOnScreen = false;
    }

    private void Read()
    {
        if (!_isOnScreen || _shown == null || !Object.ActiveInHierarchy) return;
        StopRoutine(_reading);
        _reading = StartRoutine(NextTip(_shown.TimeToReading));
    }

    private IEnumerator NextTip(float seconds)
    {
        yield return new WaitSeconds(seconds);
        Event(Message.GetTip, true);
    }
}
