using Varnok.Engine;

namespace Varnok;

/// <summary>After dark light shines in the windows of the houses: in all that models call a pane.</summary>
public static class HouseLights
{
    private const string Pane = "pane";

    private static readonly Palette Lit = new([new(Pane, new Color(1, 0.79f, 0.3f)), new("gleam", new Color(1, 0.91f, 0.63f))]);

    public static void Switch(IEnumerable<ModelRenderer> bodies, bool isOn)
    {
        foreach (var body in bodies)
            if (body.Model?.Colors.Any(static color => color.Key == Pane) == true) body.Palette = isOn ? Lit : null;
    }
}
