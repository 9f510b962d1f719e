using System.Numerics;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Goods that went overboard. The player's ship takes aboard what it touches; a mark leads to the nearest, and a clock runs.</summary>
public class Flotsam : VelmoreBase
{
    private const float Reach = 4.5f;

    /// <summary>Seconds that the words stand; after the last ones everything floats again.</summary>
    private const float HeadlineSeconds = 6;

    private const int Taken = 125;

    /// <summary>Its children are the goods.</summary>
    public SceneObject? goods;

    /// <summary>Shown while the player sails.</summary>
    public SceneObject? display;

    public FollowsPoint? mark;
    public Text? count;
    public Text? clock;
    public Text? headline;

    private float _time;
    private float _told;

    protected override void OnFrame()
    {
        if (goods == null || GameManager?.Current is not ShipController { Transform: var ship }) return;
        if (_told <= 0 && _time <= 0) Tell("flotsam_start".Translate());
        if (_told > 0 && (_told -= World.Time.Delta) <= 0) headline?.Value = "";
        display?.SetActive(true);
        var left = goods.Children.Where(static item => item.ActiveSelf).OrderBy(item => Distance(item, ship)).ToList();
        if (left.Count == 0)
        {
            if (_told <= 0) Scatter();
            return;
        }

        _time += World.Time.Delta;
        if (Distance(left[0], ship) < Reach) Take(left);
        mark?.Target = left.Count > 0 ? left[0].Transform : null;
        mark?.Object.SetActive(left.Count > 0);
        count?.Value = $"{goods.Children.Length - left.Count} / {goods.Children.Length}";
        clock?.Value = _time.ToTime();
    }

    private static float Distance(SceneObject item, Transform ship) => Vector3.Distance(item.Transform.Position, ship.Position);

    private void Take(List<SceneObject> left)
    {
        left[0].SetActive(false);
        left.RemoveAt(0);
        ExtensionsBase.Instance<ISounds>(StaticType.Sounds)?.Play(Taken);
        if (left.Count == 0) Tell("flotsam_done".Translate());
    }

    private void Tell(string words)
    {
        headline?.Value = words;
        _told = HeadlineSeconds;
    }

    private void Scatter()
    {
        foreach (var item in goods!.Children) item.SetActive(true);
        _time = 0;
    }
}
