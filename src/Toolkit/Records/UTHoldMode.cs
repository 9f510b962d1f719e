using Varnok.Engine;

namespace UTTools;

/// <summary>How far a press that is held has come, for whoever repeats something while it lasts. No game uses it.</summary>
public sealed class UTHoldMode
{
    public float threshold;
    public int intervalSteps;
    public int curPhase;
    public int curStep;
    public float lastTime;
    public float incrementTime = 1;
    public int increment = 1;
    public bool ignoreNextClick;
    public float firstThreshold = 0.8f;
    public float baseThreshold = 0.4f;
    public float acceleration = 0.2f;
    public bool enabled;

    /// <summary>The first step always passes.</summary>
    public bool clickPermission => curStep == 0 || !ignoreNextClick;

    /// <summary>A press begins.</summary>
    public void Activate()
    {
        increment = 1;
        threshold = baseThreshold;
        intervalSteps = 1;
        curPhase = 0;
        curStep = 0;
        incrementTime = 0;
        lastTime = (float)World.Current.Time.Now;
    }
}
