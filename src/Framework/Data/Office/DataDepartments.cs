namespace Varnok;

/// <summary>The player's departments.</summary>
public class DataDepartments() : DataCollection<DataDepartment>(ReferenceType.Department);
