using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>A row of a board with two scores.</summary>
public sealed class CommonRankItem
{
    public string uid = "";
    public string nickname = "";
    public int rankNum = -1;
    public float score = -1;
    public float scoreExt = -1;

    public CommonRankItem(JsonObject row)
    {
        uid = row.Text("uid");
        nickname = row.Text("nickname");
        // An existing value that isn't a number counts as 0.
        rankNum = Texts.ToInt(row.Text("rank", "-1"));
        score = Texts.ToFloat(row.Text("score", "-1"));
        scoreExt = Texts.ToFloat(row.Text("score_ext", "-1"));
    }

    public override string ToString()
        => $"用户ID => {uid}\n昵称 => {nickname}\n名次 => {rankNum}\n分数 => {Texts.Of(score)}\n其他 => {Texts.Of(scoreExt)}\n";
}
