namespace Game.Screens;

/// <summary>One of the twelve wins of a duel run, with its best reward.</summary>
public sealed class DuelWin : Component
{
    private static readonly Color NumberColour = new(0.89f, 0.92f, 1);

    public Image img_reward;
    public SceneObject obj_won;
    public SceneObject obj_next;
    public Text txt_number;

    /// <summary><paramref name="wins"/> counts from this win on: above 0 it is achieved, at 0 it comes next.</summary>
    public void Init(IReadOnlyList<RewardAttr> rewards, int wins)
    {
        obj_won.SetActive(wins > 0);
        obj_next.SetActive(wins == 0);
        txt_number.color = wins == 0 ? Palette.Gold : NumberColour;
        img_reward.Object.SetActive(wins <= 0 && rewards.Count > 0);
        if (rewards is [.., var best]) ImageUtil.SetSprite(img_reward, UDataManager.GetValueById<UDataItem>(best.itemId)?.icon ?? "");
    }
}
