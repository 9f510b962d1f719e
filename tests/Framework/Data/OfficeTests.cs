/*
 * Builds an office from templates and tables written as text, and starts it twice on the same
 * game. Each start creates the tables first, then the loader, the files, the profile and the view,
 * and lets the host run before looking at the result. The second start must find the saved room
 * again and not add another.
 */
using Xunit;

namespace Varnok.Tests.Records;

public sealed class OfficeTests : IDisposable
{
    private readonly GameFixture _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ADepartmentOpensWithItsFirstRoomAndKeepsIt()
    {
        _game.Write("templates/Office/Store.xml", """<Node><DepartmentView roomsRoot="#rooms"/><Node name="rooms"/></Node>""");
        _game.Write("templates/Office/Room.xml", """<Node><RoomView/></Node>""");
        _game.Write("tables/departments.json", """{"items": [{"id": "store", "departmentType": "Store", "prefab": "Office/Store", "roomReference": "hall"}]}""");
        _game.Write("tables/rooms.json", """{"items": [{"id": "hall", "prefab": "Office/Room"}, {"id": "attic", "prefab": "Office/Room"}]}""");
        foreach (var table in (string[])["resources", "strings", "purchases", "bools", "longs"]) _game.Write($"tables/{table}.json", """{"items": []}""");
        _game.Write("templates/References.xml", """
            <Node><ReferencesContainer resources="resources" strings="strings" purchases="purchases" bools="bools" longs="longs"
              departments="departments" rooms="rooms"/></Node>
            """);

        for (var start = 0; start < 2; start++)
        {
            _game.World.Templates.Create("References");
            _game.Add<ResourcesLoader>();
            // One save file is set up for each reference type, named after the type.
            _game.Add<Files>().settings.AddRange(Enum.GetValues<ReferenceType>().Select(type => new FileSettings { path = $"{type}.json", referenceType = type }));
            _game.Add<ProfileCommon>();
            var view = _game.Add<DepartmentsView>("office");
            view.departmentsRoot = view.Object.Transform;
            _game.Host.Run(12);
            // The path consists of the department's id, the node that roomsRoot points to, and the
            // room's place and id.
            Assert.NotNull(view.Object.Find("store/rooms/(0)hall"));
            // 'attic' is in the table too, but the department names 'hall' alone, so one room is
            // expected on both starts.
            Assert.Single(ExtensionsBase.GetData<DataDepartment>(ReferenceType.Department, "store")!.Rooms.Items);
            _game.Host.Restart();
        }
    }
}
