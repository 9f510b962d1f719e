namespace Varnok;

/// <summary>The department that a row belongs to. No game uses it.</summary>
public enum DepartmentType
{
    None = 0,
    SalesDepartment = 1,
    Store = 2,
    EngeneeringCenter = 3,
    ServiceCenter = 4,
}
