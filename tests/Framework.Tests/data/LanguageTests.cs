namespace Game.Tests;

public sealed class LanguageTests
{
    private const string English = "title = Hello /n World \r\n\r\na=b=c\nno sign\rempty=/n\n还差{0}级={0} levels to go\n第一行/n第二行=one/ntwo\n";

    [Fact]
    public void Language_files_are_read_with_line_breaks_and_without_surrounding_spaces()
    {
        using var folder = new ContentFolder(("Language/en.txt", English));
        using var world = new TestWorld(folder.Path);
        ULanguageManager.SetLanguage("en");

        Assert.Equal("Hello \n World", ULanguageManager.GetString("title"));
        Assert.Equal("b=c", ULanguageManager.GetString("a"));
        Assert.Equal("", ULanguageManager.GetString("empty"));
        Assert.Equal(5, ULanguageManager.GetCount());

        Assert.Equal("", ULanguageManager.GetString("missing"));
        Assert.Contains("语言包中不包含字段:missing", world.TakeError());
        ULanguageManager.AddString("a", "other");
        Assert.Contains("字段重复:a", world.TakeError());
        Assert.Equal("b=c", ULanguageManager.GetString("a"));
        ULanguageManager.RemoveString("missing");
        Assert.Contains("移除字段失败:missing", world.TakeError());
    }

    [Fact]
    public void Texts_are_translated_before_values_are_inserted()
    {
        using var folder = new ContentFolder(("Language/en.txt", English), ("Language/zh_Hans.txt", "a=b"));
        using var world = new TestWorld(folder.Path);

        ULanguageManager.SetLanguage("en");
        Assert.Equal("3 levels to go", Language.Of("还差{0}级", 3));
        Assert.Equal("one\ntwo", Language.Of("第一行\n第二行"));
        Assert.Equal("没有", Language.Of("没有"));
        ULanguageManager.SetLanguage("zh_Hans");
        Assert.Equal("还差3级", Language.Of("还差{0}级", 3));
    }

    [Theory]
    [InlineData("Rec. power:", "Rec. power: 3000")]
    [InlineData("推荐战力：", "推荐战力：3000")]
    [InlineData("等级:", "等级:3000")]
    public void A_value_after_a_Latin_caption_is_separated_by_a_space(string caption, string expected)
        => Assert.Equal(expected, Language.Label(caption, "3000"));

    [Theory]
    [InlineData("8420", "8,420")]
    [InlineData("+1158", "+1,158")]
    [InlineData("战力：1460", "战力：1,460")]
    [InlineData("1455.3", "1,455.3")]
    [InlineData("再涨146000，就能上榜", "再涨146,000，就能上榜")]
    [InlineData("10224/18176", "10,224/18,176")]
    [InlineData("2752/19289", "2,752/19,289")]
    [InlineData("0/1500", "0/1,500")]
    [InlineData("花费1350钻石购买9张", "花费1,350钻石购买9张")]
    // Years, ids, colors and decimals stay unchanged.
    [InlineData("2026-12-24", "2026-12-24")]
    [InlineData("2026/12/24", "2026/12/24")]
    [InlineData("538837439", "538837439")]
    [InlineData("<color=#112233>999</color>", "<color=#112233>999</color>")]
    [InlineData("0.12345", "0.12345")]
    public void Large_numbers_have_thousands_separators(string text, string expected) => Assert.Equal(expected, Language.ToDisplayText(text));

    [Fact]
    public void A_duplicate_key_is_logged_with_its_line()
    {
        using var folder = new ContentFolder(("Language/en.txt", "a=b\r\n\r\na=c\r\n"));
        using var world = new TestWorld(folder.Path);
        ULanguageManager.SetLanguage("en");
        Assert.Equal("b", ULanguageManager.GetString("a"));
        Assert.Contains("Language/en(3): 字段重复:a", world.TakeError());
    }

    [Theory]
    [InlineData("en-GB", "en")]
    [InlineData("zh-CN", "zh_Hans")]
    [InlineData("zh-TW", "zh_Hant")]
    [InlineData("nb-NO", "nn")]
    [InlineData("hr", "sr")]
    [InlineData("uk-UA", "uk")]
    [InlineData("tlh", "zh_Hans")]
    public void Every_desktop_language_has_a_code(string tag, string code)
        => Assert.Equal(code, ULanguageUtil.SystemLanguageToCode(ULanguageUtil.FromTag(tag)));

    [Theory]
    [InlineData("de-DE", "en")]
    [InlineData("zh-TW", "zh_Hans")]
    public void Unsupported_languages_fall_back_to_a_supported_one(string tag, string code)
    {
        using var folder = new ContentFolder(("Language/en.txt", English), ("Language/zh_Hans.txt", "a=b"));
        using var world = new TestWorld(folder.Path);
        Device.Current = new DeviceWithLanguage(tag);

        Assert.Equal(code, ULanguageManager.GetLang());

        ULanguageManager.SetLanguage(SystemLanguage.German);
        Assert.Contains("Resources/Language/de配置文件加载失败！", world.TakeError());
        Assert.Equal(0, ULanguageManager.GetCount());
    }

    [Fact]
    public void A_language_item_translates_the_first_text_below_it()
    {
        using var folder = new ContentFolder(("Language/en.txt", English), ("Language/zh_Hans.txt", "title=你好"));
        using var world = new TestWorld(folder.Path);
        ULanguageManager.SetLanguage("en");
        var item = new SceneObject("item", isRect: true).Add<ULanguageItem>();
        var text = new SceneObject("text", item.Transform, isRect: true).Add<Text>();
        text.text = "as it was";

        world.Run();
        Assert.Equal("as it was", text.text);
        item.key = "title";
        item.UpdateText();
        Assert.Equal("Hello \n World", text.text);
        ULanguageManager.SetLanguage("zh_Hans");
        item.UpdateText();
        Assert.Equal("你好", text.text);
    }

    [Fact]
    public void Texts_on_screens_are_translated_except_typed_ones()
    {
        using var folder = new ContentFolder(("Language/en.txt", "一行=two/nlines"));
        using var world = new TestWorld(folder.Path);
        ULanguageManager.SetLanguage("en");
        Text.Translate = Language.Of;
        var text = new SceneObject("text", isRect: true).Add<Text>();
        text.text = "一行";

        var twoLines = text.PreferredSize.Y;
        text.tags = false;
        Assert.True(text.PreferredSize.Y < twoLines);
    }

    private sealed class DeviceWithLanguage(string language) : Device
    {
        public override string Language => language;
    }
}
