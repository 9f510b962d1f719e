namespace Varnok.UI;

/// <summary>The settings screen: tabs, of which one shows. Closing it keeps what was changed.</summary>
public class WindowSettings : Window
{
    private readonly Dictionary<OptionsGroupType, ISettingGroup> _settingGroups = [];
    private List<ISettingGroup> _settingGroupContainer = [];

    /// <summary>Where the player opened the settings, until he is there again or the lobby opens.</summary>
    private Page _origin;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.SetPage) KeepWayBack(parameters.Get<Page>(), parameters.Get<Page>(1));
        if (message == Message.SettingsGroupClick && parameters.Get<ISettingGroup>() is { } group) ShowSettingsGroup(group.Type);
    }

    /// <summary>Lies over the other windows, whenever it was shown or hidden last.</summary>
    public override void Show(bool show, params object?[] parameters)
    {
        base.Show(show, parameters);
        Object.SetAsLastSibling();
    }

    /// <summary>From here on the options can be taken back to what they are now.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        ExtensionsBase.Reaction(StaticType.Options, Message.ToSettings);
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        ExtensionsBase.Reaction(StaticType.Options, Message.SettingsSave);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(StaticType.UI);
        // The window has just hidden itself, and all tabs with it.
        _settingGroupContainer = Object.GetComponentsInChildren<ISettingGroup>(includeInactive: true);
        foreach (var group in _settingGroupContainer)
            if (group.Type != OptionsGroupType.Empty) _settingGroups.TryAdd(group.Type, group);
    }

    /// <summary>A window that was opened from the settings leads back to them without saying where they lead.</summary>
    private void KeepWayBack(Page page, Page back)
    {
        if (page == _origin || page == Page.Base) _origin = Page.None;
        if (!pages.Contains(page)) return;
        if (back != Page.None) _origin = back;
        else if (_origin != Page.None) pageOnClose = _origin;
    }

    private void ShowSettingsGroup(OptionsGroupType type)
    {
        foreach (var group in _settingGroupContainer) group.Show(false);
        if (_settingGroups.TryGetValue(type, out var shown)) shown.Show(true);
    }
}
