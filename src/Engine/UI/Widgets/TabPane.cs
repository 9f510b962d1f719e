namespace Varnok.Engine;

/// <summary>Shows its object only while a toggle is on: what lies behind a tab.</summary>
public sealed class TabPane : Component
{
    public Toggle? Tab { get; set; }

    protected internal override void OnCreate()
    {
        if (Tab == null) return;
        Tab.Changed += Object.SetActive;
        Object.SetActive(Tab.IsOn);
    }

    protected internal override void OnDestroy()
    {
        Tab?.Changed -= Object.SetActive;
    }
}
