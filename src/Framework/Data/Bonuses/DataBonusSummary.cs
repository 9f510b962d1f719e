namespace Varnok;

/// <summary>What several bonuses together make of one setting: a factor for its plain value.</summary>
public class DataBonusSummary : IChanging
{
    public SettingName settingName = SettingName.Earning;
    public DataBonusInfo[] bonuses = [];

    /// <summary>Added to each contribution: with 1, a bonus of 0.25 is a factor of 1.25.</summary>
    public float addition = 1;

    /// <summary>Whether contributions are multiplied or added up; either starts from 1.</summary>
    public bool multiply = true;

    private readonly Callbacks _changed = new();

    /// <summary>A contributor has changed.</summary>
    public event Action OnChanged
    {
        add => _changed.Add(value);
        remove => _changed.Remove(value);
    }

    Callbacks IChanging.Changes => _changed;

    public SettingName SettingName => settingName;

    public float Bonus
    {
        get
        {
            var result = 1f;
            foreach (var bonus in bonuses)
            {
                var value = addition + bonus.GetBonus(settingName);
                result = multiply ? result * value : result + value;
            }

            return result;
        }
    }

    /// <summary>Starts to follow the contributors; call it once.</summary>
    public void Init()
    {
        foreach (var bonus in bonuses)
        {
            bonus.Init();
            bonus.OnChanged += _changed.Call;
        }
    }
}
