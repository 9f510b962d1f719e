using Varnok.Engine;

namespace Varnok;

/// <summary>A department in the scene: builds its rooms. No game uses it.</summary>
public class DepartmentView : VelmoreBase
{
    public Transform? roomsRoot;

    /// <summary>A department without rooms gets its first one.</summary>
    public void Initialize(ReferenceDepartment row, DataDepartment record)
    {
        if (record.Rooms.Items.Count == 0)
        {
            record.Rooms.Add(row.roomReference);
            Log.Info("data.Rooms.Add(reference.RoomReference);");
        }

        foreach (var room in record.Rooms.Items)
        {
            if (room.Reference is not ReferenceRoom design || ResourcesLoader?.Load<Template>(design.prefab) is not { } template) continue;
            template.Create(roomsRoot?.Object).Name = $"({room.Id}){design.Id}";
        }
    }
}
