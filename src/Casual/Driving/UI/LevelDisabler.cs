using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>Things that a new player does not see yet.</summary>
public class LevelDisabler
{
    /// <summary>In this level they are hidden, from the next one on shown. Before it they are left as they are.</summary>
    public long level = 1;

    public SceneObject[] objects = [];

    public void Disable(long level)
    {
        if (level < this.level) return;
        foreach (var item in objects) item.SetActive(level > this.level);
    }
}
