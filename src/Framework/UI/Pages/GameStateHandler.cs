/*
 * Turns messages about input and pages into page changes, pointer locks and the end of the game.
 * SetPage messages keep CurrentPage, LastPage and the battle flag up to date, and the cancel
 * button uses all three to pick a page from pageRelations. OnStart connects the object to the UI
 * hub and the input before registering it as the instance.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Remembers the present page and the one before, leads back on the cancel button, locks the mouse pointer for a battle
/// and ends the game when the player has agreed to it.
/// </summary>
public class GameStateHandler : StaticComponent, IGameStateHandler
{
    public List<PageRelationship> pageRelations = [];

    /// <summary>
    /// Set by the battle page and cleared by the base page; pages opened in between leave it as it
    /// is, so a menu over a battle still counts as battle.
    /// </summary>
    private bool _isBattle;

    public bool IsLogin { get; set; }
    public Page CurrentPage { get; set; }
    public Page LastPage { get; set; }

    public override StaticType StaticType => StaticType.GameStateHandler;

    public override string Description
    {
        get => "[GameStateHandler]";
        set { }
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Button:
                Press(parameters.Get<ButtonKey>(), parameters.Get<ButtonMode>());
                break;
            case Message.Respawn when parameters.Get<bool>():
                Event(Message.LockCursor, true);
                Event(Message.Annoncement, "iSpawn".Translate());
                break;
            case Message.Exit:
                Event(Message.Disconnect);
                World.Window.Close();
                break;
            case Message.SetPage:
                Remember(parameters.Get<Page>());
                break;
            // The page tells what was agreed to: Base leaves the session, None leads to Exit,
            // which disconnects and closes the window.
            case Message.ApplyWindowApply when parameters.Get<bool>():
                if (parameters.Get<Page>() == Page.Base) Event(Message.Disconnect);
                else if (parameters.Get<Page>() == Page.None) Event(Message.Exit, true);
                break;
        }
    }

    protected override void OnCreate() => Object.SurviveScenes();

    protected override void OnStart()
    {
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        Listen(StaticType.Input);
        Listen(StaticType.UI);
        SaveInstance();
        Log.Info("[GameStateHandler] Inited", this);
    }

    protected override void OnDestroy()
    {
        // An object that is not the registered instance must leave the registration alone when it
        // goes.
        if (ExtensionsBase.Instance(StaticType) == this) DeleteInstance();
    }

    private void Press(ButtonKey key, ButtonMode mode)
    {
        switch (key, mode)
        {
            case (ButtonKey.Cancel, ButtonMode.Down):
                // Sent before the way back is looked up, so it carries the page being cancelled.
                Event(Message.CancelPage, CurrentPage);
                SetPreviousPage(CurrentPage);
                break;
            case (ButtonKey.LightItems, ButtonMode.Down):
                Event(Message.ShowDropedItem);
                break;
            case (ButtonKey.Tab, ButtonMode.Down) when CurrentPage == Page.Battle:
                Event(Message.Result, true, ResultContext.TabPressed);
                break;
            case (ButtonKey.Tab, ButtonMode.Up):
                Event(Message.Result, false, ResultContext.TabPressed);
                Event(Message.LockCursor, true);
                break;
        }
    }

    private void Remember(Page page)
    {
        // Entering the same page twice makes both values equal, which SetPreviousPage takes as a
        // sign to match by page alone.
        LastPage = CurrentPage;
        CurrentPage = page;
        switch (page)
        {
            case Page.Base:
                _isBattle = false;
                break;
            case Page.Battle:
                _isBattle = true;
                Event(Message.LockCursor, true);
                break;
            case Page.Login or Page.ExitMenu or Page.ApplyExit:
                Event(Message.LockCursor, false);
                break;
        }
    }

    /// <summary>Back to where the page was opened from, or, if it was just entered again, to its configured page.</summary>
    private void SetPreviousPage(Page page)
    {
        // In a battle, a battle relation for the page is enough. Outside one, the page must also
        // have been opened from the relation's previous page, unless LastPage equals the page.
        var relation = pageRelations.Find(relation => relation.currentPage == page
            && ((relation.isBattleRelation == _isBattle && (_isBattle || LastPage == relation.previousPage)) || LastPage == page));
        // If nothing was opened outside a battle, LastPage is set to the current page, so the next
        // cancel can match a relation that this one could not.
        if (relation is { previousPage: not Page.None }) Pages.Open(relation.previousPage);
        else if (!_isBattle) LastPage = CurrentPage;
    }
}
