using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The back key asks whether to leave the match. The press that closes the question does not open it again.</summary>
public class LeaveKey : UIBase
{
    private Page _before;

    protected override void OnFrame()
    {
        var page = UI?.CurrentPage ?? Page.None;
        if (World.Input.KeyPressed(Key.Escape) && page is Page.Battle or Page.BattleInfo or Page.Congratulation && _before != Page.ExitMenu)
            Pages.Open(Page.ExitMenu);
        _before = page;
    }
}
