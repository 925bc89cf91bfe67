using System.Numerics;

namespace Game.Tests;

public sealed class CardPictureTests
{
    [Fact]
    public void An_animated_card_picture_is_replaced_or_hidden_by_the_next_card()
    {
        using var folder = new ContentFolder(
            ("CFG/UDataItem.json", """[{"id":105,"dataType":"UDataItem"},{"id":154,"dataType":"UDataItem"}]"""),
            ("UIPrefabs/LMRCard/TX_UI_ka8.xml", "<MeshRenderer><MeshRenderer name=\"glow\" /></MeshRenderer>"));
        using var world = new TestWorld(folder.Path);
        var profile = new DataManager();
        var parent = new SceneObject("card").Transform;
        var icon = new SceneObject("icon", parent, isRect: true).Add<Image>();
        SceneObject? picture = null;

        profile.ShowCard(154, parent, new Vector3(2), 7, icon, ref picture);
        var firstPicture = picture!;
        Assert.Same(parent, firstPicture.Transform.Parent);
        Assert.Equal((new Vector3(0, 0, -1), new Vector3(2)), (firstPicture.Transform.LocalPosition, firstPicture.Transform.LocalScale));
        Assert.Equal([7, 7], firstPicture.GetAllInChildren<Renderer>().Select(renderer => renderer.order));

        profile.ShowCard(105, parent, Vector3.One, 7, icon, ref picture);
        Assert.Same(firstPicture, picture);
        Assert.False(firstPicture.ActiveSelf);

        profile.ShowCard(154, parent, Vector3.One, 7, icon, ref picture);
        world.Run();
        Assert.False(firstPicture.Exists());
        Assert.True(picture!.ActiveInTree);
        // This world has no pictures, which logs errors.
        world.Errors.Clear();
    }
}
