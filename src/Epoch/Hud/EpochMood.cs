using Varnok.Engine;

namespace Varnok;

/// <summary>Lets the light of one epoch fade into that of the next, and moves what lives in each: weeds, fish, sparks, snow.</summary>
public class EpochMood : UIBase
{
    private const float FadeTime = 0.9f;

    /// <summary>Shows the world.</summary>
    public Image? land;

    /// <summary>Lies over it and shows the world that was left.</summary>
    public Image? before;

    /// <summary>One for each epoch, in their order.</summary>
    public SceneObject[] air = [];

    /// <summary>Where in each world's width a narrow window looks, from 0 to 1.</summary>
    public float[] focus = [];

    private Sprite? _shown;
    private long _epoch = -1;

    protected override void OnFrame()
    {
        if (land == null || before == null) return;
        if (land.Sprite != _shown)
        {
            before.Sprite = _shown;
            before.Alpha = _shown == null ? 0 : 1;
            before.GetComponent<CoverParent>()?.Focus = land.GetComponent<CoverParent>()?.Focus ?? 0.5f;
            _shown = land.Sprite;
        }

        if (before.Alpha > 0) before.Alpha = MathF.Max(0, before.Alpha - (World.Time.Delta / FadeTime));
        before.Enabled = before.Alpha > 0;
        GetComponent<CanvasGroup>()?.Alpha = 1 - before.Alpha;
        Rect.AnchoredPosition = land.Rect.AnchoredPosition;
        Transform.LocalScale = new(land.Rect.Size.Y / Rect.Size.Y);
        if (GetDatas<DataEpochsPentrix>(ReferenceType.Epochs)?.Current?.Epoch is not { } epoch || epoch == _epoch) return;
        _epoch = epoch;
        if (epoch < focus.Length) land.GetComponent<CoverParent>()?.Focus = focus[epoch];
        for (var i = 0; i < air.Length; i++) air[i].SetActive(i == epoch);
    }
}
