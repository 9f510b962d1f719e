using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>Clouds that open like a curtain before the menu.</summary>
public class WindowZShadowWexmoor : Window
{
    private const float Interval = 0.01f;
    private const float Spread = 400;

    /// <summary>Way in each hundredth of a second.</summary>
    public float minCloudSpeed = 0.1f;
    public float maxCloudSpeed = 100;

    public List<RectTransform> cloudsToLeft = [];
    public List<RectTransform> cloudsToRight = [];

    private readonly List<float> _spritesSpeed = [];
    private Routine? _cloudMover;

    public override void Init()
    {
        base.Init();
        Restart();
    }

    /// <summary>They stop where they are, so whoever comes back from another page must not find them before the menu.</summary>
    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        StopRoutine(_cloudMover);
        foreach (var cloud in cloudsToLeft.Concat(cloudsToRight)) cloud.Object.SetActive(false);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Object.SetAsLastSibling();
        Restart();
    }

    private void Restart()
    {
        StopRoutine(_cloudMover);
        if (IsActive) _cloudMover = StartRoutine(Drift());
    }

    /// <summary>Steps are counted by the time that has passed, so the frame rate does not matter.</summary>
    private IEnumerator Drift()
    {
        if (minCloudSpeed > maxCloudSpeed) (minCloudSpeed, maxCloudSpeed) = (maxCloudSpeed, minCloudSpeed);
        List<RectTransform> clouds = [.. cloudsToLeft, .. cloudsToRight];
        _spritesSpeed.Clear();
        foreach (var cloud in clouds)
        {
            cloud.LocalPosition = cloud.LocalPosition with { X = World.Random.Range(-Spread, Spread) };
            _spritesSpeed.Add(World.Random.Range(minCloudSpeed, maxCloudSpeed));
        }

        for (var time = 0f; ; time %= Interval)
        {
            yield return null;
            time += World.Time.Delta;
            var steps = MathF.Floor(time / Interval);
            for (var i = 0; i < clouds.Count; i++)
                clouds[i].LocalPosition += new Vector3((i < cloudsToLeft.Count ? -1 : 1) * _spritesSpeed[i] * steps, 0, 0);
        }
    }
}
