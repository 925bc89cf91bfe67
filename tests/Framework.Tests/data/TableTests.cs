using Framework.Tests;

namespace Game.Tests;

public sealed class TableTests
{
    private const string Rows = """
        [
          {"id":3,"name":"axe","hp":"10&2","speed":1.5,"open":1,"steps":"3, x,5&","unknown":4},
          {"name":"without id","open":0},
          {"id":"3","name":"second axe","open":2}
        ]
        """;

    [Fact]
    public void Cells_fill_the_members_with_their_names()
    {
        using var folder = new ContentFolder(("CFG/TestRow.json", Rows));
        using var world = new TestWorld(folder.Path);

        var axe = UDataManager.GetValueById<TestRow>(3)!;

        Assert.Equal(("axe", 10, 2, 1.5f, true), (axe.name, axe.hp, axe.hpInc, axe.speed, axe.open));
        Assert.Equal([3, 0, 0], axe.Steps);
        Assert.Equal("without id", UDataManager.GetValueById<TestRow>(0)!.name);
        Assert.Null(UDataManager.GetValueById<TestRow>(4));
    }

    [Fact]
    public void Rows_can_be_found_by_field_and_by_base_class()
    {
        using var folder = new ContentFolder(
            ("CFG/OtherRow.json", """[{"id":1,"name":"other"},{"id":3,"name":"first of all"}]"""),
            ("CFG/TestRow.json", Rows),
            ("CFG/Unclaimed.json", "[{}]"));
        using var world = new TestWorld(folder.Path);

        Assert.Equal(["without id", "second axe"], UDataManager.Find<TestRow>("open", "0").Select(row => row.name));
        Assert.Equal(3, UDataManager.Find<TestRow>("", "").Count);
        Assert.Empty(UDataManager.Find<TestRow>("hp", "10"));
        Assert.Empty(UDataManager.Find<TestRowBase>("", ""));
        Assert.Equal("axe", UDataManager.GetValueById<TestRowBase>(3)!.name);
        Assert.Equal("first of all", UDataManager.GetValueById(3)!.name);
        Assert.Equal("without id", UDataManager.GetValueById(0)!.name);
    }

    [Theory]
    [InlineData("""{"id":1}""")]
    [InlineData("[1]")]
    [InlineData("""[{"hp":"many"}]""")]
    [InlineData("""[{"hp":"10&"}]""")]
    [InlineData("""[{"speed":"1,5"}]""")]
    [InlineData("""[{"open":true}]""")]
    [InlineData("[{")]
    public void A_damaged_table_is_logged_and_the_others_remain(string text)
    {
        using var folder = new ContentFolder(("CFG/TestRow.json", text), ("CFG/OtherRow.json", """[{"id":5}]"""));
        using var world = new TestWorld(folder.Path);

        Assert.Null(UDataManager.GetValueById<TestRow>(1));
        Assert.NotNull(UDataManager.GetValueById<OtherRow>(5));
        Assert.Contains("解析配置文件 TestRow出错 => ", world.TakeError());
    }

    [Theory]
    [InlineData("""{"id":2,"name":null}""", "name can't be null")]
    [InlineData("""{"id":2,"hp":"many"}""", "hp can't be \"many\"")]
    [InlineData("7", "")]
    public void An_invalid_cell_is_logged_with_its_line_and_skipped(string row, string error)
    {
        using var folder = new ContentFolder(("CFG/TestRow.json", $"[\n{{\"id\":1}},\n{row},\n{{\"id\":3,\"hp\":5}}\n]"));
        using var world = new TestWorld(folder.Path);

        Assert.Equal(5, UDataManager.GetValueById<TestRow>(3)!.hp);
        Assert.Equal(row.StartsWith('{'), UDataManager.GetValueById<TestRow>(2) != null);
        Assert.Contains("TestRow出错 => line 3: " + error, world.TakeError());
    }

    [Fact]
    public void A_table_without_a_valid_row_class_is_logged_and_skipped()
    {
        using var folder = new ContentFolder(("CFG/NoRow.json", """[{"id":5}]"""));
        using var world = new TestWorld(folder.Path);

        Assert.Null(UDataManager.GetValueById(5));
        Assert.Contains("解析配置文件 NoRow出错 => ", world.TakeError());
    }
}
