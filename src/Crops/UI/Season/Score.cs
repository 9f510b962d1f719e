using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Figures that count up.</summary>
internal static class Score
{
    /// <summary>Writes the next figure, with a sound when it is another one.</summary>
    public static void CountTo(this Text? text, string value, int sound)
    {
        if (text == null || text.Value == value) return;
        text.Value = value;
        VelmoreBase.Sounds?.Play(sound);
    }
}
