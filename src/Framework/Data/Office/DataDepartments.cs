namespace Varnok;

/// <summary>The player's departments.</summary>
public class DataDepartments : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Department;

    public override Data? Create(JsonMap dictionary) => new DataDepartment(dictionary);

    public override Data? Create(IReference row) => row is ReferenceDepartment department ? new DataDepartment(NextId(), department) : null;
}
