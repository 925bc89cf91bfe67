namespace Game.Screens;

/// <summary>
/// Lets the player choose one of several rewards after buying the gene pack. The choice stays open until it is made, even if the game is
/// closed.
/// </summary>
public sealed class GeneGiftPanel : UPanelBase<GeneGiftPanel>
{
    private const string WaitingKey = "geneGiftWaits";

    public SceneObject[] obj_select = [];
    public RewardItem[] icons = [];
    public Text[] names = [];

    /// <summary>The contents of the pack, of which the player gets one.</summary>
    public List<RewardAttr> rewards => DataManager.Instance.GetGiftContents((int)ItemIdEnum.基因强化礼包);
    public int index { get; private set; }
    public bool isCanReturn { get; private set; }

    public static void Show()
    {
        Saved.SetFlag(WaitingKey, true);
        var screen = Open();
        screen.isCanReturn = false;
        screen.RefreshPanel();
    }

    /// <summary>Opens the choice again if the game was closed before it was made.</summary>
    public static void Resume()
    {
        if (Saved.Flag(WaitingKey)) Show();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        for (var i = 0; i < obj_select.Length; i++) obj_select[i].SetActive(i == index);
        for (var i = 0; i < icons.Length; i++)
        {
            icons[i].Show(rewards[i].itemId, rewards[i].num);
            names[i].text = UDataSupport.Instance.GetItemName(rewards[i].itemId);
        }
    }

    public void OnClikReward(int index)
    {
        this.index = index;
        RefreshPanel();
    }

    public void OnClickGet()
    {
        if (isCanReturn) return;
        isCanReturn = true;
        Saved.SetFlag(WaitingKey, false);
        var reward = rewards[index];
        UDataSupport.Instance.AddItemCount(reward.itemId, reward.num);
        GetNewPanel.Show(new List<RewardAttr> { new(reward.itemId, reward.num) }, OnClose);
    }

    public override void OnClose()
    {
        if (isCanReturn) HidePanelSelf();
    }
}
