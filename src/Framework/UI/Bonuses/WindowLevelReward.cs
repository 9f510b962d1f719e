using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Greets the player on a new level. What the level brings, each game adds as items below it. No game uses it.</summary>
public class WindowLevelReward : Window
{
    public Button? btnClose;

    public override void Init()
    {
        base.Init();
        btnClose.OnPress(() => Close());
    }
}
