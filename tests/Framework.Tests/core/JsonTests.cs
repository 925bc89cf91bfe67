using System.Text.Json.Nodes;

namespace Game.Tests;

public sealed class JsonTests
{
    [Fact]
    public void Every_value_reads_as_text_and_keys_keep_their_order()
    {
        var json = Json.Read("""{"z":5,"a":"5","long":12345678901,"part":1.50,"on":true,"none":null,"list":[1,"二"],"in":{"b":1}}""");

        Assert.Equal(["z", "a", "long", "part", "on", "none", "list", "in"], json!.AsObject().Select(pair => pair.Key));
        Assert.Equal(json.Text("z"), json.Text("a"));
        Assert.Equal("12345678901", json.Text("long"));
        Assert.Equal("1.50", json.Text("part"));
        Assert.Equal("true", json.Text("on"));
        Assert.Equal("-", json.Text("none", "-"));
        Assert.Equal(["1", "二"], json.Property("list").Items().Select(item => item.Text()));
        Assert.Equal("""[1,"二"]""", json.Text("list"));
        Assert.Equal(1, json.Property("in").Int("b"));
        Assert.Equal(7, json.Property("missing").Int("b", 7));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("null")]
    [InlineData("""{"a":1,"a":2}""")]
    public void Invalid_JSON_is_read_as_null(string? text)
    {
        Assert.Null(Json.Read(text));
        Assert.Empty(Json.ReadObject(text));
    }

    [Fact]
    public void Written_JSON_is_human_readable() => Assert.Equal("""{"name":"光 <1>"}""", Json.Write(new JsonObject { ["name"] = "光 <1>" }));
}
