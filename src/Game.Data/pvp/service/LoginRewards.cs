using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>The sign-in rewards of the month, as the service stores them.</summary>
public sealed class AllRewardData
{
    public int status;
    public RewardData? data;

    public void Deserialize(string json)
    {
        var reply = ServiceReply.ParseRoot(json);
        status = reply.RequireInt("status");
        data = new RewardData();
        if (reply.ContainsKey("data")) data.Deserialize(reply["data"]);
    }
}

public sealed class RewardData
{
    /// <summary>The number of days that were claimed, which is also the index of today's entry.</summary>
    public int count;
    /// <summary>1 if today's reward can be claimed.</summary>
    public int allowGet;
    public List<DailyRewardData>? rewardData;

    public void Deserialize(JsonNode? json)
    {
        var month = ServiceReply.RequireObject(json, "the month");
        count = month.RequireInt("count");
        allowGet = month.RequireInt("allowGet");
        rewardData = month.ContainsKey("rewardData") ? month.ReadRecords("rewardData", DailyRewardData.Read) : [];
    }

    /// <summary>Sorts the rewards by the day of the month.</summary>
    public void Sort() => rewardData?.Sort();
}

public sealed class DailyRewardData : IComparable
{
    /// <summary>"double_item_count".</summary>
    public string reward = "";
    public int isGet;
    /// <summary>"year-month-day".</summary>
    public string date = "";

    public void Deserialize(JsonNode? json)
    {
        var day = ServiceReply.RequireObject(json, "a day");
        reward = day.RequireText("reward");
        isGet = day.RequireInt("isGet");
        date = day.RequireText("date");
    }

    public int GetIndex() => int.Parse(date.Split('-')[2], CultureInfo.InvariantCulture);

    public int CompareTo(object? obj)
        => obj is DailyRewardData other ? GetIndex().CompareTo(other.GetIndex()) : throw new ArgumentException("obj is not a DailyRewardData");

    internal static DailyRewardData Read(JsonObject json)
    {
        var day = new DailyRewardData();
        day.Deserialize(json);
        return day;
    }
}

/// <summary>The result of claiming today's reward.</summary>
public sealed class JsonLoginReward
{
    public int status;
    public JsonLoginRewardData? data;

    public void Deserialize(string json)
    {
        var reply = ServiceReply.ParseRoot(json);
        status = reply.RequireInt("status");
        data = new JsonLoginRewardData();
        if (reply["data"] is { } rewardJson) data.Deserialize(rewardJson);
    }
}

public sealed class JsonLoginRewardData
{
    public string? reward;

    public void Deserialize(JsonNode? json) => reward = ServiceReply.RequireObject(json, "the reward")["reward"]?.Text();
}
