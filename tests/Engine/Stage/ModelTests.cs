using System.Numerics;
using Varnok.Engine;
using Varnok.Tests.Content;
using Xunit;

namespace Varnok.Tests;

public sealed class ModelTests
{
    [Fact]
    public void AModelHasWhatItsFileNames()
    {
        using var content = new ContentFixture();
        content.Write("game/models/person.xml", """
            <Model parts="cap">
              <Colors skin="#FF0000"/>
              <Skin name="blue" skin="#0000FF" parts=""/>
              <Bone name="hips" at="0 1 0">
                <Box color="skin"/>
                <Box part="cap" color="#00FF00"/>
                <Bone name="leftArm" at="-1 0 0" mirror="true"><Limb color="skin"/><Socket name="leftHand" at="0 -1 0"/></Bone>
              </Bone>
            </Model>
            """);
        var model = content.World.Models.Get("person")!;

        Assert.Equal(["hips", "leftArm", "rightArm"], model.Skeleton.Bones.ToArray().Select(bone => bone.Name));
        Assert.Equal(new Vector3(1, 0, 0), model.Skeleton.Sockets[model.Skeleton.FindSocket("rightHand")].Place);
        Assert.True(model.Mesh("cap", ModelDetail.Near).Triangles > model.Mesh("", ModelDetail.Near).Triangles);
        Assert.Equal(new Color(0, 0, 1), model.Skins["blue"].Palette.Colors["skin"]);
    }
}
