/*
 * Keeps one option's description from content together with its present value, a Clamper of range
 * and current number. For options with a list, the current number is the place in that list.
 * FillValues sets list and range and puts the number back to 0, so Load has to come after it or
 * the kept value is lost. Save and Load both reach the store through Parameter.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A setting as the content folder "Entities/Options" describes it, with the value that this device keeps.</summary>
public class OptionEntity : IOptionEntity, IEntity
{
    /// <summary>Part of the name under which the value is kept.</summary>
    public int id = -1;

    [ContentKey("text")]
    public string title = "";

    /// <summary>Name of a picture in "Textures/OptionItems".</summary>
    public string icon = "";

    public string description = "";
    public OptionType type = OptionType.None;
    public UIItemType itemType = UIItemType.ItemOption;

    /// <summary>Range and value on a device that has kept none.</summary>
    public Clamper defaultValue = Clamper.Zero;

    public OptionsGroupType groupType = OptionsGroupType.Empty;

    private Clamper? _value;
    private object[]? _values;
    private SaveParameter? _saveParameter;

    public virtual bool IsChanged { get; set; } = true;

    public virtual OptionsGroupType GroupType => groupType;

    public virtual int ID => id;

    public virtual OptionType Type
    {
        get => type;
        set => type = value;
    }

    public virtual object[]? Values
    {
        get => _values;
        set => _values = value;
    }

    public virtual Clamper Value
    {
        get => _value ??= Clamper.Zero;
        set
        {
            // Only replacing the whole Clamper raises IsChanged; writing to Value.current, as Load
            // does, leaves the flag alone.
            _value = value;
            IsChanged = true;
        }
    }

    public virtual string Title
    {
        get => title;
        set => title = value;
    }

    public virtual string Icon => icon;

    public virtual string Name => title;

    public virtual string Description => description;

    public virtual UIItemType ItemType => itemType;

    public virtual void NewOption(int id, OptionType type, OptionsGroupType group, object[]? values, Clamper? value)
    {
        this.id = id;
        this.type = type;
        groupType = group;
        _values = values;
        Value = value ?? Clamper.Zero;
    }

    public virtual void FillValues()
    {
        // A clone, because the lines below write into Value and would otherwise change the
        // defaults.
        if (_value == null) Value = defaultValue.Clone();
        Value.current = 0;
        var window = World.Current.Window;
        // A type without a case keeps the range it already has.
        switch (type)
        {
            case OptionType.Language:
                Choose((VelmoreBase.Localizator?.GetAvailableLanguages() ?? []).Select(static object (language) => language.ToString()));
                break;
            case OptionType.Resolution:
                Choose(window.Resolutions.Distinct().Select(static object (size) => size));
                break;
            case OptionType.Quality:
                Choose(window.QualityLevels);
                break;
            case OptionType.About:
                _values = ["About Text"];
                break;
            case OptionType.Subtitles or OptionType.FullScreen:
                (Value.min, Value.max) = (0, 1);
                break;
            case OptionType.SpeechSound or OptionType.MusicSound or OptionType.CommonSound or OptionType.BattleSound
                or OptionType.Gamma or OptionType.Contrast or OptionType.Brightness:
                (Value.min, Value.max) = (0, 100);
                break;
        }
    }

    /// <summary>Takes over what this device keeps; the very first start takes the defaults, with their range.</summary>
    public virtual void Load()
    {
        // Cloned again so that later changes do not reach defaultValue. Otherwise only the number
        // is read, with the default as fallback, and the range stays as it was.
        if (SaveKey.IsFirstLoading.Get(0) == 0) _value = defaultValue.Clone();
        else Value.current = Parameter(defaultValue.current).Load(defaultValue.current);
    }

    public virtual void Save() => Parameter(Value.current).Save();

    public virtual object GetValue()
    {
        // With three entries and a current of 1 this gives the second. Without a list, or with a
        // place outside it, the number is clamped to its range and returned instead.
        if (_values != null && Value.current >= 0 && Value.current < _values.Length) return _values[(int)Value.current];
        Value.Clamp();
        return Value.current;
    }

    private void Choose(IEnumerable<object> choices)
    {
        // Copied into an array at once, so the choices stay fixed until the next FillValues.
        _values = [.. choices];
        (Value.min, Value.max) = (0, _values.Length);
    }

    private SaveParameter Parameter(float value)
    {
        // Built anew at each call, so that Save writes the number of this moment. The id keeps
        // options apart in the store, so two options must not share one.
        _saveParameter = new SaveFloat(SaveKey.ItemOption, id);
        _saveParameter.SetDepth(new SaveFloat(SaveKey.OptionValue, value));
        return _saveParameter;
    }
}
