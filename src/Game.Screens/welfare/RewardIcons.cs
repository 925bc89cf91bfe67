namespace Game;

/// <summary>The places for rewards in a row: those without one stay away.</summary>
public static class RewardIcons
{
    public static void Show(this IReadOnlyList<RewardItem> places, IReadOnlyList<RewardAttr> rewards)
    {
        for (var i = 0; i < places.Count; i++)
        {
            places[i].Object.SetActive(i < rewards.Count);
            if (i < rewards.Count) places[i].Init(rewards[i], "", true);
        }
    }
}
