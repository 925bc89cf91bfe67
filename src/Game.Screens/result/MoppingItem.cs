namespace Game;

/// <summary>One floor of the tower in the list of a sweep: what it brings. The tower's screen gives it.</summary>
public sealed class MoppingItem : Component
{
    public Text levelName;
    public RewardItem[] reward = [];

    public int level { get; private set; }

    public void Init(StageProduceItem dataItem)
    {
        DataManager.Instance.secChallenge = true;
        var drops = dataItem.GetDropResult(false);
        DataManager.Instance.secChallenge = false;
        level = dataItem.data.level;
        levelName.text = Language.Of("第{0}层奖励", level);
        for (var i = 0; i < reward.Length; i++)
        {
            reward[i].Object.SetActive(i < drops.Count);
            if (i < drops.Count) reward[i].Init(drops[i].itemId, drops[i].count, "", 81, true);
        }
    }
}
