namespace Game.Screens;

/// <summary>One of seven daily rewards. If the player misses a day, its reward waits.</summary>
public sealed class OppoItem : Component
{
    public RewardItem Img_reward;
    public SceneObject obj_Get;

    public int index { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Later rounds bring other rewards; beyond the last one it stays the same.</summary>
    private RewardAttr Reward
    {
        get
        {
            var rounds = Profile.oppoSevenDayAttrs[index].rewardAttrs;
            return rounds[Math.Min(rounds.Length - 1, Profile.OppoCurSevenRound)];
        }
    }

    public void Init(int i)
    {
        index = i;
        var today = Profile.OppoCurSevendayIndex;
        obj_Get.SetActive(i < today || (i == today && Profile.isGetOppoSevenDayReward));
        var reward = Reward;
        Img_reward.Init(reward, "", scaleToSize: false);
        Img_reward.txt_num!.text = "×" + Texts.Of(reward.num);
    }

    public void OnClickToGet()
    {
        var panel = OPPOSpecialPanel.Instance!;
        if (!panel.IsFromGameCenter)
        {
            Tip.Show("请前往游戏中心启动游戏!");
            return;
        }
        if (index != Profile.OppoCurSevendayIndex || Profile.isGetOppoSevenDayReward) return;
        var reward = Reward;
        Profile.isGetOppoSevenDayReward = true;
        Profile.getOppoSevenRewardTime++;
        RewardPopUp.Give(reward);
        obj_Get.Show();
        panel.obj_HaveGetBtn.Show();
    }
}
