/*
 * Keeps the device's options in a list and, by type, in a dictionary that shares the same objects,
 * and works through messages. OnStart loads them, then takes a snapshot, refreshes the rows and
 * sets up the window. A change is written into the option at once and announced to those who apply
 * it. Cancelling writes the snapshot back and applies everything again, while saving calls Save on
 * each option. Init has to run first, since the other steps read what it fills.
 */
using Varnok.Engine;
using Varnok.UI;
using OptionDictionary = System.Collections.Generic.Dictionary<Varnok.OptionType, Varnok.IOptionEntity>;

namespace Varnok;

/// <summary>
/// The settings of this device: volumes, window, quality. A change works at once and is kept when the settings are saved;
/// until then it can be taken back.
/// </summary>
public class Options : StaticBehaviour, IOptions
{
    /// <summary>Folder of the descriptions.</summary>
    public string optionEntitiesPath = "Entities/Options";

    /// <summary>The back key takes changes back, as "Cancel" does in a window that has it. No game has one: there the key keeps them, as the X does.</summary>
    public bool cancelsOnBackKey = true;

    /// <summary>
    /// Holds the first option of each type and none of type None; those are found in _options only.
    /// </summary>
    private readonly OptionDictionary _optionDictionary = [];
    /// <summary>
    /// Values by type as they were at the last ReserveParameters, which cancelling restores.
    /// </summary>
    private readonly Dictionary<OptionType, float> _reserveOptions = [];
    private List<OptionEntity> _options = [];
    /// <summary>
    /// The size and mode last asked for, not what the window measures now. Null when the options
    /// cannot name one.
    /// </summary>
    private (ScreenResolution Size, bool Full)? _screen;

    public override StaticType StaticType => StaticType.Options;

    public virtual void RequestOptions(OptionsGroupType group)
    {
        foreach (var option in _options)
            if (option.GroupType == group) Event(Message.OptionApply, option.Type, option.Value.current);
    }

    /// <summary>
    /// Zero can mean a stored 0 or a type that has no option.
    /// </summary>
    public virtual float GetValue(OptionType type) => _optionDictionary.GetValueOrDefault(type)?.Value.current ?? 0;

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ToSettings:
                ReserveParameters();
                RefreshOptionUIElements();
                break;
            case Message.OptionSave when parameters.Get<IItemOption>() is { } row:
                SetOptionEntityValue(row.OptionItemType, row.GetOptionValue());
                if (_optionDictionary.TryGetValue(row.OptionItemType, out var saved)) Announce(saved);
                break;
            case Message.InitOptions:
                RefreshOptions();
                break;
            // The dictionary may hold one changed option, as Announce sends it, or the whole
            // group, as ApplySettings does. SetVideoOptions copes with both.
            case Message.OptionApply when parameters.Get<OptionsGroupType>() == OptionsGroupType.Video:
                SetVideoOptions(parameters.Get<OptionDictionary>() ?? []);
                break;
            case Message.SettingsSave:
                SaveOptions();
                break;
            case Message.OptionChanged:
                SetOptionEntityValue(parameters.Get<OptionType>(), parameters.Get<float>());
                break;
            case Message.StartLogIn or Message.OptionOk:
                ApplySettings();
                break;
            // The condition belongs to CancelPage alone; OptionCancel always reverts.
            case Message.OptionCancel:
            case Message.CancelPage when cancelsOnBackKey && parameters.Get<Page>() == Page.Settings:
                // Reverting comes first because ApplySettings sends out the current values and
                // then asks for them to be saved.
                RevertOptionValues();
                ApplySettings();
                break;
        }
    }

    protected override void OnStart()
    {
        Init();
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        Listen(StaticType.UI);
        ReserveParameters();
        RefreshOptionUIElements();

        // What the player chose last time. The window has opened in its usual size, so that needs no change.
        _screen = Screen(static option => option.defaultValue.current);
        // Quality is set in any case, but the window changes only if the loaded size or mode
        // differs from the defaults just put into _screen.
        SetVideoOptions(_optionDictionary);
        // Keeps changes even if the game quits with the settings still open. OnDestroy takes the
        // handler off again, or the event would go on holding and calling this object.
        World.Quitting += SaveOptions;
    }

    protected override void OnDestroy()
    {
        DeleteInstance();
        World.Quitting -= SaveOptions;
    }

    private void Init()
    {
        _options = World.Resources.LoadAll<OptionEntity>(optionEntitiesPath);
        foreach (var option in _options)
        {
            option.FillValues();
            option.Load();
            // Sound is sent out as soon as it is loaded; video waits for SetVideoOptions in
            // OnStart, which needs the finished dictionary.
            if (option.GroupType == OptionsGroupType.Sound) Event(Message.OptionApply, option.Type, option.Value.current);
        }

        foreach (var option in _options)
            if (option.Type != OptionType.None) _optionDictionary.TryAdd(option.Type, option);
        SaveKey.IsFirstLoading.Set(_options.Count);
        RefreshOptionUIElements();
    }

    private void SetOptionEntityValue(OptionType type, float value)
    {
        // A type without an option is ignored. The value is stored as given, so code that uses it
        // as an index has to clamp it, as Screen does.
        if (!_optionDictionary.TryGetValue(type, out var option)) return;
        option.Value.current = value;
        option.IsChanged = true;
        // With just one entry in the dictionary, the rows of other options are left alone.
        Event(Message.OptionSet, option.GroupType, new OptionDictionary { [type] = option });
        Announce(option);
    }

    /// <summary>Lets a changed volume or picture option work.</summary>
    private void Announce(IOptionEntity option)
    {
        // Options of other groups are not sent from here; Game and About go out with
        // ApplySettings.
        var changed = new OptionDictionary { [option.Type] = option };
        if (option.GroupType == OptionsGroupType.Sound) Event(Message.OptionApply, option.GroupType, changed, option.Type, option.GetValue());
        else if (option.GroupType == OptionsGroupType.Video) Event(Message.OptionApply, option.GroupType, changed);
    }

    private void ApplySettings()
    {
        // Each of these groups gets its message even if it has no options; its dictionary is then
        // empty.
        foreach (var group in (OptionsGroupType[])[OptionsGroupType.About, OptionsGroupType.Game, OptionsGroupType.Sound, OptionsGroupType.Video])
            Event(Message.OptionApply, group, OfGroup(group));
        Event(Message.SettingsSave);
    }

    /// <summary>
    /// A new dictionary on each call, but with the live options in it, so a receiver that writes to
    /// one changes the setting itself.
    /// </summary>
    private OptionDictionary OfGroup(OptionsGroupType group) =>
        _optionDictionary.Where(entry => entry.Value.GroupType == group).ToDictionary();

    private void SetVideoOptions(OptionDictionary options)
    {
        // Clamped because the saved number may exceed the levels on offer: with 4 levels, 9
        // becomes 3.
        if (options.TryGetValue(OptionType.Quality, out var quality) && World.Window.QualityLevels.Count > 0)
            World.Window.Quality = Math.Clamp((int)quality.Value.current, 0, World.Window.QualityLevels.Count - 1);
        // A change of quality alone ends here and cannot touch the window. If either size or mode
        // is present, Screen reads both from _optionDictionary, since the argument may hold only
        // one of them.
        if (!options.ContainsKey(OptionType.Resolution) && !options.ContainsKey(OptionType.FullScreen)) return;
        // A window that the player has sized by hand stays as it is until another size is chosen.
        if (Screen(static option => option.Value.current) is not { } screen || screen == _screen) return;
        _screen = screen;
        World.Window.SetResolution(screen.Size.Width, screen.Size.Height, screen.Full);
    }

    /// <summary>Size and kind of the window that the options ask for. The list of sizes may be shorter than it was once.</summary>
    private (ScreenResolution Size, bool Full)? Screen(Func<OptionEntity, float> value)
    {
        // Without a list of sizes or a full screen option there is no answer, and the caller
        // leaves the window as it is.
        if (_optionDictionary.GetValueOrDefault(OptionType.Resolution) is not OptionEntity { Values: { Length: > 0 } sizes } size) return null;
        if (_optionDictionary.GetValueOrDefault(OptionType.FullScreen) is not OptionEntity full) return null;
        // With 5 sizes, a saved index of 7 picks the last one, index 4. The same function reads
        // both options, so size and mode are both current or both default.
        return ((ScreenResolution)sizes[Math.Clamp((int)value(size), 0, sizes.Length - 1)], value(full) != 0);
    }

    private void ReserveParameters()
    {
        _reserveOptions.Clear();
        foreach (var option in _options) _reserveOptions[option.Type] = option.Value.current;
    }

    private void RevertOptionValues()
    {
        // Writes the values without announcing them one by one; a single refresh updates the rows,
        // and the caller applies the values afterwards.
        foreach (var option in _options)
            if (_reserveOptions.TryGetValue(option.Type, out var value)) option.Value.current = value;
        RefreshOptionUIElements();
    }

    /// <summary>
    /// The list is a copy, so a receiver can change it without altering _options; the options in it
    /// are shared.
    /// </summary>
    private void RefreshOptions() => Event(Message.SettingsInit, new List<IOptionEntity>(_options));

    /// <summary>
    /// The group Empty addresses every tab, and each tab picks out the types it has rows for.
    /// </summary>
    private void RefreshOptionUIElements() => Event(Message.OptionSet, OptionsGroupType.Empty, _optionDictionary);

    private void SaveOptions() => _options.ForEach(static option => option.Save());
}
