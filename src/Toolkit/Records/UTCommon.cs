using Varnok.Engine;

namespace UTTools;

/// <summary>Steps in which something may look again.</summary>
public enum UTUpdate
{
    Micro10,
    Micro50,
    Micro100,
    Micro200,
    Micro300,
    Micro400,
    Micro500,
    Sec1,
    Sec5,
}

/// <summary>Values that the toolkit's classes share.</summary>
public static class UTCommon
{
    /// <summary>Seconds of each step.</summary>
    public static readonly Dictionary<UTUpdate, float> UpdateIntervals = new()
    {
        [UTUpdate.Micro10] = 0.01f,
        [UTUpdate.Micro50] = 0.05f,
        [UTUpdate.Micro100] = 0.1f,
        [UTUpdate.Micro200] = 0.2f,
        [UTUpdate.Micro300] = 0.3f,
        [UTUpdate.Micro400] = 0.4f,
        [UTUpdate.Micro500] = 0.5f,
        [UTUpdate.Sec1] = 1,
        [UTUpdate.Sec5] = 5,
    };

    /// <summary>Colours of the log's categories; the others are grey.</summary>
    public static readonly Dictionary<DebugType, Color> DebugColors = new()
    {
        [DebugType.Core] = new Color(1, 0, 0),
        [DebugType.Events] = new Color(1, 247 / 255f, 158 / 255f),
        [DebugType.Manager] = Color.White,
    };
}
