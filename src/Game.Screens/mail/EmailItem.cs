namespace Game.Screens;

/// <summary>A mail in the list: its envelope and its rewards.</summary>
public sealed class EmailItem : Component
{
    /// <summary>Shows the first rewards; all of them are paid.</summary>
    public RewardItem[] obj_Rewards = [];
    public SceneObject BtnGet;
    public SceneObject obj_taken;
    public SceneObject obj_opened;
    public Text txt_title;
    public Text txt_sender;
    public Image img_icon;
    /// <summary>The envelope, closed and opened.</summary>
    public Sprite[] spriteArray = [];

    public EmailInfo curInfo { get; private set; }

    public void Init(List<RewardAttr> listItem, EmailInfo info)
    {
        curInfo = info;
        BtnGet.SetActive(info.isGet == 0);
        obj_taken.SetActive(info.isGet == 1);
        txt_title.text = info.title;
        txt_sender.text = info.sendName;
        obj_Rewards.Show(listItem, static (icon, reward) => icon.Init(reward, "", scaleToSize: false));
        CloseDetail();
    }

    public void OnclickGet()
    {
        if (!USDKUtils.UCommon.IsHaveInternet)
        {
            Tip.Show("请连接网络");
            return;
        }
        if (curInfo.isGet == 1) return;
        foreach (var reward in EmailPanel.Instance!.ClaimRewards(curInfo)) Claims.Report(ProductType.邮件产出, reward.itemId, reward.num);
    }

    public void OnclickShowDetail() => EmailPanel.Instance!.ShowDetail(curInfo);

    public void OpenDetail() => ShowEnvelope(isOpened: true);
    public void CloseDetail() => ShowEnvelope(isOpened: false);

    private void ShowEnvelope(bool isOpened)
    {
        img_icon.sprite = spriteArray[isOpened ? 1 : 0];
        obj_opened.SetActive(isOpened);
    }
}
