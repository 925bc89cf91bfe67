namespace Game.Tests;

public sealed class StartTests
{
    [Fact]
    public void Services_start_once_and_receive_the_server_time()
    {
        using var world = new PublisherWorld();
        var initCount = 0;
        USDKUtils.UListeners.OnInit += () => initCount++;

        Assert.Equal(1, initCount);
        Assert.Equal(world.World.Clock.Now, USDKUtils.UCommon.StartTime, TimeSpan.FromSeconds(1));
        world.Linker.CreateLayout();
        Assert.Single(Engine.World.All<UTervolk>());
        Assert.Equal(["SDKLinkUI", "JavaInterface"], world.Linker.Transform.Children.Select(child => child.Object.Name));
    }

    [Fact]
    public void A_damaged_account_file_is_kept_beside_a_new_one()
    {
        var data = Directory.CreateTempSubdirectory("player").FullName;
        string uid;
        using (new PublisherWorld(data))
        {
            uid = USDKUtils.UUser.UID;
            Assert.Equal(9, uid.Length);
            WaitForSuccess(callback => USDKUtils.UUser.UpdateNickName("Mira", "", callback));
        }
        using (new PublisherWorld(data))
        {
            Assert.Equal((uid, "Mira", true), (USDKUtils.UUser.UID, USDKUtils.UUser.NickName, USDKUtils.UUser.IsNicknameMofifed));
        }
        var file = Path.Combine(data, "services", "account.json");
        using (new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None))
        using (var world = new PublisherWorld(data))
        {
            WaitForSuccess(callback => USDKUtils.UUser.UpdateNickName("Nobody", "", callback));
            Assert.Contains("account.json", world.World.TakeError());
        }
        Assert.Contains("Mira", File.ReadAllText(file));
        File.WriteAllText(file, "{ uid: ");
        using (var world = new PublisherWorld(data))
        {
            Assert.NotEqual(uid, USDKUtils.UUser.UID);
            Assert.Contains("account.json can't be read", world.World.TakeError());
            Assert.Equal("{ uid: ", File.ReadAllText(file + ".unreadable"));
        }
        Directory.Delete(data, true);
    }

    [Fact]
    public void All_requests_are_answered_without_a_publisher_service()
    {
        using var world = new PublisherWorld(bridge: BridgeKind.None);
        var results = new List<string>();
        USDKUtils.UUser.UpdateNickName("Mira", "", (isSuccess, _) => results.Add($"name {isSuccess}"));
        USDKUtils.UCommon.GetCDKeyData("ABC", (isSuccess, _) => results.Add($"code {isSuccess}"));
        USDKUtils.UCommon.GetClipboardContent(text => results.Add($"clipboard {text}"));
        PublisherWorld.Buy(31, 1, (result, _, _) => results.Add($"charge {result.code}"));
        KVTSDK.ShowAdAndVideo(-1, (isSuccess, _, code, _) => results.Add($"video {isSuccess} {code}"));

        Assert.Equal(["name False", "code False", "clipboard ", "charge 计费失败", "video False 未知"], results);
        Assert.True(USDKUtils.UPay.IsCanPay);
        Assert.Equal(("******", ""), (USDKUtils.UUser.UID, USDKUtils.UChannelID.Current));
    }

    [Theory]
    [InlineData(BridgeKind.Publisher)]
    [InlineData(BridgeKind.None)]
    public void The_game_can_be_left(BridgeKind bridge)
    {
        using var world = new PublisherWorld(bridge: bridge);
        USDKManager.Instance.sdkInstance.ExitGame();
        Assert.True(Engine.World.QuitRequested);
    }

    [Fact]
    public void A_copied_text_can_be_pasted()
    {
        using var world = new PublisherWorld();
        var pastedText = "";
        USDKUtils.UCommon.CopyMessageToClipboard("邀请码 42");
        USDKUtils.UCommon.GetClipboardContent(text => pastedText = text);
        world.World.Run();
        Assert.Equal("邀请码 42", pastedText);
    }

    private static void WaitForSuccess(Action<Action<bool, string>> request)
    {
        var isSuccess = false;
        request((isAccepted, _) => isSuccess = isAccepted);
        Engine.World.Step();
        Assert.True(isSuccess);
    }
}
