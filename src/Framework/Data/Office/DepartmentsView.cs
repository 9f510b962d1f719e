/*
 * Waits for the profile-loaded message, then creates an object for each department record from its
 * row's prefab and hands row and record to the DepartmentView on it.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Builds the player's office when the profile is loaded. No game uses it.</summary>
public class DepartmentsView : VelmoreBase, ISubscriber
{
    public Transform? departmentsRoot;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.ProfileLoaded || GetDatas<DataDepartments>(ReferenceType.Department) is not { } departments) return;
        foreach (var record in departments.All)
        {
            // A record without a row or a loadable prefab is skipped; the others are still built.
            if (record.Reference is not { } row || ResourcesLoader?.Load<Template>(row.prefab) is not { } template) continue;
            var made = template.Create(departmentsRoot?.Object);
            made.Name = row.Id;
            made.GetComponent<DepartmentView>()?.Initialize(row, record);
        }
    }

    protected override void OnStart() => Listen(StaticType.ProfileCommon);
}
