namespace Varnok;

/// <summary>The departments.</summary>
public class ReferenceDepartments() : ReferenceTable<ReferenceDepartment>(ReferenceType.Department);
