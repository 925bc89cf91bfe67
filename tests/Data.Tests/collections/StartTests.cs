namespace Game.Tests;

public sealed class StartTests
{
    [Fact]
    public void Starting_items_never_replace_existing_ones()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        UPlayerUtils.Save("CardIndexDic", "112:0,3,;");
        UPlayerUtils.Save("unusedCard", "112_0_-1,112_3_-1,");
        UPlayerUtils.Save("itemCount_112", 2);
        UPlayerUtils.Save("DevicesIndexDic", "733:2,;");
        UPlayerUtils.Save("itemCount_733", 1);
        UPlayerUtils.Save("CapsuleIndexDic", "1503:0,;");
        UPlayerUtils.Save("unusedCapsule", "1503_0_-1,");
        UPlayerUtils.Save("itemCount_1503", 1);
        // Items that a later version gives to every player.
        foreach (var id in new[] { 105, 701, 1501 }) UDataManager.GetValueById<UDataItem>(id)!.value = 1;

        world.Started();

        Assert.Equal("112:0,3,;105:0,;", UPlayerUtils.GetString("CardIndexDic", ""));
        Assert.Equal("112_0_-1,112_3_-1,105_0_-1,", UPlayerUtils.GetString("unusedCard", ""));
        Assert.Equal("733:2,;701:0,;", UPlayerUtils.GetString("DevicesIndexDic", ""));
        Assert.Equal("1503:0,;1501:0,;", UPlayerUtils.GetString("CapsuleIndexDic", ""));
        Assert.Equal([105, 112], profile.GetCard());
        Assert.Equal([701, 733], profile.GetDevicesItemId());
        Assert.Equal([1501, 1503], profile.GetCapsule());
    }

    [Fact]
    public void An_unreadable_entry_of_a_save_does_not_affect_the_others()
    {
        using var world = new PlayerWorld();
        UPlayerUtils.Save("equipedCard", "501:105_0_0,112_x_1,105_1_2,;;502:105_2_0,;");

        world.Profile.LoadEquipedCard();

        Assert.Contains("112_x_1", world.World.TakeError());
        Assert.Equal([2, 1], world.Profile.GetEquipedCard().Values.Select(deck => deck.Count));
    }

    [Fact]
    public void Entries_of_a_newer_version_are_ignored_but_stay_in_the_save()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        var (knownEntries, unknownEntries) = (new Dictionary<string, string>
        {
            ["equipedCard"] = "501:105_0_1,;", ["unusedCard"] = "105_1_-1,", ["equipedCapsule"] = "501:1501_0_0,;", ["unusedCapsule"] = "1501_1_-1,",
            ["devicesLst"] = "0_700_0,", ["equipedRune"] = "360_1_1,",
        }, new Dictionary<string, string>
        {
            ["equipedCard"] = "501:9001_0_0,;", ["unusedCard"] = "9002_0_-1,",
            ["equipedCapsule"] = "501:9003_0_1,;", ["unusedCapsule"] = "9003_1_-1,",
            ["devicesLst"] = "1_9004_0,", ["equipedRune"] = "360_99_2,9005_1_3,",
        });
        foreach (var key in knownEntries.Keys) UPlayerUtils.Save(key, knownEntries[key] + unknownEntries[key]);

        world.Started();

        Assert.All(unknownEntries.Values, text => Assert.Contains(world.World.Errors, error => error.Contains(text)));
        world.World.Errors.Clear();
        Assert.True(profile.GetPower(501) > 0);
        profile.SaveDevices();
        profile.SaveEquipedCard();
        profile.SaveUnusedCard();
        profile.SaveEquipedCapsule();
        profile.SaveUnUsedCapsule();
        profile.SaveEquipedRune();
        Assert.All(knownEntries.Keys, key => Assert.Equal(knownEntries[key] + unknownEntries[key], UPlayerUtils.GetString(key, "")));
    }
}
