using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The place for the rewards of a level. No game has filled it yet.</summary>
public class WindowLevelReward : Window
{
    public Button? btnClose;
}
