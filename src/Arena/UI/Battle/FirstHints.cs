using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Says in the first matches what it is about, and in later ones what is special about them.</summary>
public class FirstHints : UIBase
{
    /// <summary>Matches in which the hints come.</summary>
    public int matches = 2;

    /// <summary>Seconds for each.</summary>
    public float time = 7;

    [ContentKey("text")]
    public string[] hints = [];

    public SceneObject? panel;
    public Text? text;

    protected override void OnStart()
    {
        if (GetData<DataLong>(ReferenceType.Longs, "longs.sessions") is { } sessions && sessions.Value <= matches) StartRoutine(Tell(hints));
        else if ((GameManager as GameManagerHaslow)?.Day is { } day) StartRoutine(Tell([day.hint]));
    }

    private IEnumerator Tell(string[] words)
    {
        foreach (var hint in words)
        {
            panel?.SetActive(true);
            text?.Value = hint.Translate();
            yield return new WaitSeconds(time);
            panel?.SetActive(false);
            yield return new WaitSeconds(1);
        }
    }
}
