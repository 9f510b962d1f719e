using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Says one thing in large letters, for a moment.</summary>
public class WindowAnnoncement : Window
{
    public Text? label;

    /// <summary>Seconds.</summary>
    public float time = 3;

    private Routine? _showRoutine;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.Annoncement) Show(parameters.Str() ?? "");
    }

    public void Show(string text)
    {
        label?.Value = text.Translate();
        Show(true);
        StopRoutine(_showRoutine);
        _showRoutine = StartRoutine(HideSoon());
    }

    private IEnumerator HideSoon()
    {
        yield return new WaitSeconds(time);
        Show(false);
    }
}
