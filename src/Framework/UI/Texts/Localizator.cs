using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Writes the fixed texts of a screen once, when it is created. Use <see cref="LocalizatorStyled"/> where the language may
/// change. No game uses it.
/// </summary>
public class Localizator : Component
{
    public List<LocalizationLabel> labels = [];

    protected override void OnCreate() => labels.ForEach(static label => label.Localize());
}
