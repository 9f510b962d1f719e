using Varnok.Engine;

namespace Varnok.UI;

/// <summary>What one sees while aiming closely: the sight, and how long until the weapon fires by itself at whoever is in it.</summary>
public class PanelCrosshair : Panel
{
    public Text? timerText;
    public Slider? timerImage;

    /// <summary>How near the view can still come, as it was when the player first aimed.</summary>
    public Slider? zoomValue;

    public bool firstZoom = true;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.AutoShotTimer && parameters.Get<Clamper>() is { } time) ShowTimer(time);
        else if (message == Message.Zoom && parameters.Get<bool?>() is { } isNear) Show(isNear);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Show(false);
    }

    private void Show(bool isNear)
    {
        Object.SetActive(isNear);
        timerImage?.Object.SetActive(false);
        if (!isNear || !firstZoom || zoomValue == null) return;
        firstZoom = false;
        zoomValue.Value = ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)?.Effecter?.ZoomFOV.Percent ?? 0;
    }

    private void ShowTimer(Clamper time)
    {
        var isRunning = time is { current: > 0, Peaked: false };
        timerImage?.Object.SetActive(isRunning);
        if (!isRunning) return;
        timerText?.Value = MathF.Round(time.current, 2).ToString("0.00", DeviceText.Culture);
        timerImage?.Value = time.Percent;
    }
}
