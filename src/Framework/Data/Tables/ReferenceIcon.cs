using Varnok.Engine;

namespace Varnok;

/// <summary>A row with a picture.</summary>
public abstract class ReferenceIcon : ReferenceBase
{
    [ContentKey("picture")]
    public string icon = "";

    public virtual string Icon
    {
        get => icon;
        set => icon = value;
    }

    /// <summary>The icon's path in a variant: "ship" as "gold" in quality "hr" is "ship_gold_hr".</summary>
    public virtual string GetIcon(string type = "", string quality = "")
    {
        var path = Icon;
        if (!string.IsNullOrEmpty(type)) path += "_" + type;
        if (!string.IsNullOrEmpty(quality)) path += "_" + quality;
        return path;
    }
}
