namespace Game.Tests;

public sealed class BundleTests
{
    private const string TextPath = "ui/$heroes/texts/Words.txt";

    [Fact]
    public void Only_new_bundles_are_downloaded()
    {
        using var server = new ContentServer();
        server.Publish(5, ("$heroes", "light", "1"), ("$common", "all", "0"));
        using (var world = server.Start())
        {
            Assert.Null(UAssetBundleManager.GetAsset<string>(TextPath));
            Assert.True(ContentServer.Update(world));
            Assert.Contains("正在下载2/2", server.Progress.Select(entry => entry.Label));
            Assert.Equal("light", UAssetBundleManager.GetAsset<string>(TextPath));
            Assert.Null(UAssetBundleManager.GetAsset<string>("ui/heroes/Words.txt"));
        }

        server.Publish(6, ("$heroes", "more light", "1"), ("$common", "all", "0"));
        using (var world = server.Start())
        {
            Assert.Equal("light", UAssetBundleManager.GetAsset<string>(TextPath));
            Assert.True(ContentServer.Update(world));
            Assert.Contains("正在下载1/1", server.Progress.Select(entry => entry.Label));
            Assert.Equal("more light", UAssetBundleManager.GetAsset<string>(TextPath));
        }

        using (var world = server.Start())
        {
            Assert.True(ContentServer.Update(world));
            Assert.All(server.Progress, entry => Assert.Equal((0, "正在连接服务器"), entry));
        }
    }

    [Fact]
    public void A_failed_download_keeps_the_old_assets_and_is_repeated_later()
    {
        using var server = new ContentServer();
        server.Publish(1, ("$heroes", "old", ""));
        using (var world = server.Start()) Assert.True(ContentServer.Update(world));

        server.Publish(2, ("$heroes", "new", ""));
        server.Damage("$heroes");
        using (var world = server.Start())
        {
            Assert.False(ContentServer.Update(world));
            Assert.Equal("下载出错", server.Progress[^1].Label);
            Assert.Equal("old", UAssetBundleManager.GetAsset<string>(TextPath));
            server.Publish(2, ("$heroes", "new", ""));
            Assert.True(ContentServer.Update(world));
            Assert.Equal("new", UAssetBundleManager.GetAsset<string>(TextPath));
        }
    }

    [Fact]
    public void The_player_is_asked_before_a_large_download_and_again_after_a_no()
    {
        using var server = new ContentServer();
        server.Publish(1, ("$heroes", "a", ""), ("$more", "b", ""));
        using var world = server.Start();
        foreach (var answer in (bool[])[false, true])
        {
            var isAsked = false;
            UAssetBundleManager.SetNetworkTipCallback(() => isAsked = true);
            UAssetBundleManager.DownAsset(true);
            world.RunUntil(() => isAsked);
            world.Run();
            Assert.Equal((100, "正在比较资源列表"), server.Progress[^1]);
            Assert.Equal(answer, ContentServer.Update(world, answer));
        }
    }

    [Theory]
    [InlineData("../../$heroes")]
    [InlineData("$a/b")]
    [InlineData("$a\\b")]
    [InlineData("c:$a")]
    public void A_bundle_list_with_paths_outside_its_folder_is_rejected(string name)
    {
        Assert.Throws<FormatException>(() => new ABInfoData($"1\r\n1,2,{name},\r\n"));
    }

    [Fact]
    public void Checksums_wrap_at_32_bits()
    {
        var large = new byte[17_000_000];
        Array.Fill(large, byte.MaxValue);
        var checksum = BundleBytes.ComputeChecksum(large);
        Assert.True(checksum > uint.MaxValue);
        Assert.NotNull(BundleBytes.VerifyBytesAB(large, unchecked((uint)checksum)));
        Assert.Null(BundleBytes.VerifyBytesAB(large, uint.MaxValue));
    }
}
