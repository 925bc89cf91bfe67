namespace Game.Screens;

/// <summary>One of the twelve wins of a duel run, with its best reward.</summary>
public sealed class DuelWin : Component
{
    private static readonly Color NumberColor = new(0.89f, 0.92f, 1);

    public Image img_reward;
    public SceneObject obj_won;
    public SceneObject obj_next;
    public Text txt_number;

    /// <summary><paramref name="relativeWins"/> counts from this win on: above 0 it is achieved, at 0 it comes next.</summary>
    public void Init(IReadOnlyList<RewardAttr> rewards, int relativeWins)
    {
        obj_won.SetActive(relativeWins > 0);
        obj_next.SetActive(relativeWins == 0);
        txt_number.color = relativeWins == 0 ? Palette.Gold : NumberColor;
        img_reward.Object.SetActive(relativeWins <= 0 && rewards.Count > 0);
        if (rewards is [.., var bestReward]) ImageUtil.SetSprite(img_reward, UDataManager.GetValueById<UDataItem>(bestReward.itemId)?.icon ?? "");
    }
}
