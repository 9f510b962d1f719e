namespace Varnok;

/// <summary>A department of the office, with its values, its upgrades and its first room. No game uses it.</summary>
public class ReferenceDepartment : Reference
{
    public DepartmentType departmentType;
    public Settings settings = new();
    public ReferenceUpgrades upgrades = new();

    /// <summary>The id of the first room.</summary>
    public string roomReference = "";
}

/// <summary>The departments. No game uses it.</summary>
public class ReferenceDepartments() : ReferenceTable<ReferenceDepartment>(ReferenceType.Department);
