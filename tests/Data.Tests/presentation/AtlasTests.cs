namespace Game.Tests;

public sealed class AtlasTests
{
    [Theory]
    [InlineData("button_blue", false, "button_blue")]
    [InlineData("num_1", false, "num_1")]
    [InlineData("UI_buff_crit", false, null)]
    [InlineData("UI_buff_crit", true, "UI_buff_crit")]
    [InlineData("monster_1,monster_2", true, "monster_1")]
    [InlineData("no_such", true, null)]
    public void Menus_can_use_all_pictures_except_those_of_the_battle(string name, bool isFighting, string? expectedSprite)
    {
        using var world = new PlayerWorld();
        var image = new SceneObject("image", null, isRect: true).Add<Image>();
        ImageUtil.SetSprite(image, "star");
        world.Profile.isGaming = isFighting;

        ImageUtil.SetSprite(image, name);

        Assert.Equal(expectedSprite, image.sprite?.Name);
        if (expectedSprite == null) Assert.Contains(name, world.World.TakeError());
        Assert.True(ImageUtil.HasImage("star"));
        // All atlases were loaded before, so no search is repeated.
        Assert.Equal(isFighting && !name.Contains(','), ImageUtil.HasImage("1p"));
    }

    [Fact]
    public void An_atlas_can_consist_of_whole_files_and_parts_of_others()
    {
        const string region = " 0 0 8 8 - - - - 0\n";
        using var folder = new ContentFolder(
            ("Sprites/Fight.atlas", $"image a.png 8 8 1\nsword{region}num_1{region}num_2{region}"),
            ("Sprites/Rooms.atlas", $"image b.png 8 8 1\ndoor{region}door@en{region}"),
            ("UIPrefabs/Atals/InGame.xml", "<AtlasMap mAtalsName='Battle' spriteList='Fight/*' />"),
            ("UIPrefabs/Atals/Rooms.xml", "<AtlasMap mAtalsName='Rooms' spriteList='Rooms/*, Fight/num_*' />"));
        using var world = new TestWorld(folder.Path);
        ComponentType.Register(typeof(AtlasMap).Assembly);
        var rooms = Content.Template("UIPrefabs/Atals/Rooms")!.Get<AtlasMap>()!;
        var swordSprite = new Sprite { Name = "sword", Picture = new Picture("", 8, 8), Source = default, Size = default };
        rooms.AddSprite(swordSprite);

        Assert.Same(swordSprite, ImageUtil.GetSprite("sword"));
        Assert.Equal(4, ImageUtil.GetSpriteWithPrefix("").Count);
        Assert.Equal(["num_1", "num_2"], ImageUtil.GetSpriteWithPrefix("num_").Select(static sprite => sprite.Name));
        Assert.Equal(["door", "num_1", "num_2", "sword"], ImageUtil.GetSpritesAt("Rooms")!.Select(static sprite => sprite.Name));
        Assert.Null(ImageUtil.GetSpritesAt("InGame"));
    }
}
