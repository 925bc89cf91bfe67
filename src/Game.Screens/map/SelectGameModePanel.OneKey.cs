namespace Game.Screens;

/// <summary>Buys the reward of a resource level with diamonds, without playing it.</summary>
public sealed partial class SelectGameModePanel
{
    /// <summary>The buttons for experience, gold and crystals.</summary>
    public SceneObject[] btn_oneKey = [];

    public void OnclickOneKeyCompelet(int index)
    {
        var kind = (ResChallengeType)index;
        if (ResourceRun.BuyReward(kind, () => OnclickOneKeyCompelet(index)) is not { } reward) return;
        ResourceRun.CountRun(kind);
        ResourceRun.CountMission(kind);
        UDataSupport.Instance.AddItemCount(reward.itemId, reward.num);
        RefreshOneKey();
        GetNewPanel.Show(new RewardAttr[] { reward }, null);
    }

    private void RefreshOneKey()
    {
        var modes = (GameMode[])[GameMode.经验, GameMode.金币, GameMode.水晶];
        for (var i = 0; i < btn_oneKey.Length; i++)
        {
            btn_oneKey[i].SetActive(!LockOf(modes[i])!.ActiveSelf);
            NextButton.GreyOut(btn_oneKey[i], ResourceRun.RemainingRuns(ResourceRun.KindOf(modes[i])) <= 0);
        }
    }
}
