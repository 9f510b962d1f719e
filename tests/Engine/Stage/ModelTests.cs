/*
 * Checks how models are read from XML and how one model is worn by another. Each test writes its
 * files into a ContentFixture before it asks the world's Models for them by file name. The first
 * looks at the bones, sockets, parts and skins that come out, the second poses a person and lets a
 * hat follow its bones.
 */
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

        // The file has only a left arm; mirror adds the right one, with its limb and socket,
        // directly after it.
        Assert.Equal(["hips", "leftArm", "rightArm"], model.Skeleton.Bones.ToArray().Select(bone => bone.Name));
        // Place counts from the model's origin: 1 up for the hips, 1 aside for the arm and 1 down
        // for the socket give (-1, 0, 0), and mirroring turns the sign of X.
        Assert.Equal(new Vector3(1, 0, 0), model.Skeleton.Sockets[model.Skeleton.FindSocket("rightHand")].Place);
        Assert.True(model.Mesh("cap", ModelDetail.Near).Triangles > model.Mesh("", ModelDetail.Near).Triangles);
        Assert.Equal(new Color(0, 0, 1), model.Skins["blue"].Palette.Colors["skin"]);
    }

    [Fact]
    public void ClothesGoWhereTheBonesOfTheirWearerGo()
    {
        using var content = new ContentFixture();
        content.Write("game/models/person.xml", """<Model><Bone name="hips" at="0 1 0"><Box color="#FF0000"/><Bone name="head" at="0 1 0"><Box color="#FF0000"/></Bone></Bone></Model>""");
        content.Write("game/models/hat.xml", """<Model><Bone name="head" at="0 2 0"><Box color="#FF0000"/><Bone name="tassel" at="0 1 0"><Box color="#FF0000"/></Bone></Bone></Model>""");
        var person = new SceneObject("person", null).AddComponent<ModelRenderer>(renderer => renderer.Model = content.World.Models.Get("person"));
        var hat = new SceneObject("hat", null).AddComponent<ModelRenderer>(renderer => (renderer.Model, renderer.Wearer) = (content.World.Models.Get("hat"), person));
        var (head, tassel) = (hat.Bone("head")!, hat.Bone("tassel")!);
        // Bones lie under the hat in the model's space, not each under its parent, so the tassel
        // is at 2 + 1 = 3.
        Assert.Equal(new Vector3(0, 3, 0), tassel.LocalPosition);

        // Who bends over to his left has the tassel beside him.
        person.Pose = new Pose(person.Model!.Skeleton);
        // Bone 0 is the hips at (0, 1, 0). A quarter turn about Z takes up to -X, so the head goes
        // to (-1, 1, 0). The tassel, which the person lacks, keeps its own distance from the head
        // and ends at (-2, 1, 0).
        person.Pose.Bones[0].Turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2);
        // The order matters: Apply moves the person's bones, and Follow then takes the hat's from
        // them.
        person.Pose.Apply();
        hat.Follow();
        Assert.True(Vector3.Distance(new Vector3(-1, 1, 0), head.LocalPosition) < 0.001f);
        Assert.True(Vector3.Distance(new Vector3(-2, 1, 0), tassel.LocalPosition) < 0.001f);
    }
}
