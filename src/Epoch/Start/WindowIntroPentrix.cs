namespace Varnok.UI;

/// <summary>Tells a new player the story in a few slides. When it ends the first egg hatches.</summary>
public class WindowIntroPentrix : Window
{
    /// <summary>The slides in their order.</summary>
    public SlideProcessor[] introParts = [];

    public ReferenceGetter introShowedBool = new(ReferenceType.Bools, "bools.pentrix.intro");

    private int _slideCounter;

    private DataBool? IsSeen => introShowedBool.GetData<DataBool>();

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (IsSeen is not { Value: false })
        {
            Close();
            return;
        }

        foreach (var slide in introParts) slide.Object.SetActive(false);
        _slideCounter = 0;
        OnNextPart();
    }

    public void OnNextPart()
    {
        if (_slideCounter < introParts.Length)
        {
            introParts[_slideCounter++].StartSlide();
            return;
        }

        if (IsSeen is not { Value: false } flag) return;
        flag.Set(true);
        Close();
        CaseGenerator?.Generate();
    }

    /// <summary>The first page opens in this very frame; the intro comes after it.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        foreach (var slide in introParts) slide.OnNext += OnNextPart;
        if (IsSeen is { Value: false }) Pages.Queue(now: true, Page.Intro);
    }
}
