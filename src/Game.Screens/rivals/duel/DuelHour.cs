namespace Game.Screens;

/// <summary>One of the twelve wins of a duel's run, with the best that it pays.</summary>
public sealed class DuelHour : Component
{
    private static readonly Color Other = new(0.89f, 0.92f, 1);

    public Image img_reward;
    public SceneObject obj_won;
    public SceneObject obj_next;
    public Text txt_number;

    /// <summary>With how many wins the run has beyond the ones before this.</summary>
    public void Init(IReadOnlyList<RewardAttr> rewards, int wins)
    {
        obj_won.SetActive(wins > 0);
        obj_next.SetActive(wins == 0);
        txt_number.color = wins == 0 ? Palette.Gold : Other;
        img_reward.Object.SetActive(wins <= 0 && rewards.Count > 0);
        if (rewards is [.., var best]) ImageUtil.SetSprite(img_reward, UDataManager.GetValueById<UDataItem>(best.itemId)?.icon ?? "");
    }
}
