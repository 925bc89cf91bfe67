namespace Game.Tests;

public sealed class CombiningTests
{
    /// <summary>Five pieces of a metal make one of the next, limited by the stock.</summary>
    [Fact]
    public void The_source_of_a_missing_metal_opens_the_workshop()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 12;
        world.Screens.HidePanel<MainPanel>();
        SelectRolePanel.Show();
        UDataSupport.Instance.AddItemCount(Steel, 12);
        PushPanel.Show(Adamant, null);
        PushPanel.Instance!.pushShowGet.OnClickToHeChengPanel();
        world.RunUntil(() => !world.IsOpen("PushPanel"));

        var workshop = DevicesPanelNew.Instance!;
        Assert.True(workshop.HeChengPanel.ActiveInTree);
        var make = workshop.composePanel.btn_make.Get<Image>()!;
        Assert.Equal("button_gold", make.sprite?.Name);
        workshop.composePanel.OnClickComposeAll();
        Assert.Equal("button_blue", make.sprite?.Name);
        workshop.composePanel.OnClickComposeAll();
        Assert.Equal((2, 2), (UDataSupport.Instance.GetItemCount(Steel), UDataSupport.Instance.GetItemCount(Adamant)));

        // Iron can't be made.
        var icon = workshop.needItems[0];
        icon.Init(Iron, 5, true);
        icon.OnClickItem();
        Assert.Equal((false, true), (workshop.HeChengPanel.ActiveSelf, world.IsOpen("PushPanel")));
        UDataSupport.Instance.AddItemCount(Iron, 5);
        icon.Init(Iron, 5, true);
        icon.OnClickItem();
        Assert.True(workshop.composePanel.Max.ActiveInTree);
        Assert.Equal("5", workshop.composePanel.Num4.text);
        Assert.Empty(world.Errors);
    }
}
