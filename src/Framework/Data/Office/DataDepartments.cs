namespace Varnok;

/// <summary>The player's departments. No game uses it.</summary>
public class DataDepartments() : DataCollection<DataDepartment>(ReferenceType.Department);
