using Varnok.Engine;

namespace Varnok;

/// <summary>A goal that stays in sight on the main screen: its name, how near it is, and a tap for more.</summary>
public abstract class GoalPlate : UIBase
{
    public Image? picture;
    public Text? title;
    public Text? distance;
    public Slider? progress;
    public Button? button;

    /// <summary>Hidden while there is no goal, and while the captain teaches.</summary>
    public SceneObject? plate;

    protected override void OnStart()
    {
        button.OnPress(OnTap);
        Follow(DataTutorial, Look);
        Look();
    }

    /// <summary>Shows the goal of this moment.</summary>
    public void Look()
    {
        plate?.SetActive(DataTutorial is not { IsCompleted: false } && Describe());
    }

    /// <summary>Fills the plate; false if there is no goal.</summary>
    protected abstract bool Describe();

    protected abstract void OnTap();

    protected void Describe(string name, string way, double share)
    {
        title?.Value = name;
        distance?.Value = way;
        progress?.Value = (float)share;
    }
}
