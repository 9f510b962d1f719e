using Varnok.Engine;

namespace Varnok;

/// <summary>Shows a mark once a feature of the game is open, and tells the player about it, once for ever.</summary>
public class FeatureChecker : UIBase
{
    /// <summary>A row of the table of features.</summary>
    public ReferenceGetter? referenceFeature;

    public SceneObject? gameObjectActivate;

    /// <summary>Queue the window that presents the feature.</summary>
    public bool showWindow = true;

    /// <summary>Let the hand point at <see cref="arrow"/>.</summary>
    public bool showHand;

    public Transform? arrow;

    private DataFeature? _dataFeature;

    /// <summary>Follows a feature. One that was presented before needs no check: the mark stays as its template has it.</summary>
    public void SetFeature(DataFeature? feature)
    {
        _dataFeature = feature;
        if (feature is not { Show: false }) return;
        feature.Subscribe();
        Follow(feature, Check);
        Check();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetFeature(referenceFeature?.GetData<DataFeature>());
    }

    private void Check()
    {
        if (_dataFeature is not { } feature) return;
        var open = Payer is { } payer && feature.Opened(payer);
        gameObjectActivate?.SetActive(open);
        if (!open || feature.Show) return;
        if (showWindow)
            Pages.Queue(now: false, Page.CongratulationFeature, feature.Reference?.Icon, feature.Reference?.Name);
        feature.SetShow();
        Unfollow(feature);
        if (showHand) ExtensionsBase.Reaction(StaticType.UI, Message.ShowHand, arrow, true);
    }
}
