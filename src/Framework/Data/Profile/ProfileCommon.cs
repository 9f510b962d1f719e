namespace Varnok;

/// <summary>The player of the office: the common collections and the departments. No game uses it.</summary>
public class ProfileCommon : ProfileBase
{
    public override string Description
    {
        get => $"[StaticPattern] {Object.Name}";
        set => Object.Name = value;
    }

    protected override List<(string Key, DataCollection Collection)> GetCollections() =>
        [.. base.GetCollections(), ("departments", new DataDepartments())];
}
