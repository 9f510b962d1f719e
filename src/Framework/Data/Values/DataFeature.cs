namespace Varnok;

/// <summary>Whether the player has been shown that a feature opened.</summary>
public class DataFeature : Data<ReferenceFeature>
{
    /// <summary>Set it to change the value without telling anybody.</summary>
    public bool Show { get; set; }

    public void SetShow()
    {
        Show = true;
        Send();
    }

    /// <summary>
    /// Whether the feature is unlocked. It stays so for who has come further, whatever unit stands for its level by now: where
    /// the ladder has branches the player may change them.
    /// </summary>
    public bool Opened(IPayer payer) =>
        Reference?.requirement is not { } needed || needed.Check(payer) || payer.GetDatas<DataUnitsMerge>(ReferenceType.Units)?.MaxLevel >= needed.UnitLevel;

    /// <summary>Follows the record that the requirement looks at, so that whoever shows the feature checks it again.</summary>
    public void Subscribe()
    {
        if (Reference?.requirement?.Watched is { } record) record.OnChangedItem += OnChangedUnit;
    }

    public void OnChangedUnit()
    {
        if (!Show) Send();
    }
}

/// <summary>Which features the player has been shown.</summary>
public class DataFeatures() : DataCollection<DataFeature>(ReferenceType.Features);
