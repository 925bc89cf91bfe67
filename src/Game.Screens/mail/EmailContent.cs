namespace Game.Screens;

/// <summary>An opened mail.</summary>
public sealed class EmailContent : Component
{
    private const float SecondsToFirstFinger = 0.2f;
    private const float SecondsBetweenFingers = 0.12f;

    public new Text Name;
    public Text Title;
    public Text Content;
    /// <summary>Asks whether to delete the mail.</summary>
    public SceneObject Tips;
    public RewardItem[] rewards = [];
    public SceneObject BtnGet;
    public SceneObject obj_taken;

    public EmailInfo curInfo { get; private set; }

    public void Init(EmailInfo curInfo)
    {
        this.curInfo = curInfo;
        Name.text = curInfo.sendName;
        Title.text = curInfo.title;
        Content.text = curInfo.content;
        Tips.Hide();
        BtnGet.SetActive(curInfo.isGet == 0);
        obj_taken.SetActive(curInfo.isGet == 1);
        rewards.Show(curInfo.listReward, static (icon, reward) => icon.Init(reward, "", scaleToSize: false));
    }

    public void OnclickGet()
    {
        if (!USDKUtils.UCommon.IsHaveInternet) Tip.Show("无网络");
        else if (curInfo.isGet == 1) Tip.Show("你已领取过该奖励了!");
        else EmailPanel.Instance!.ClaimRewards(curInfo);
    }

    public void OnclickDelect() => Tips.Show();
    public void OnclickSure() => EmailPanel.Instance!.OnDeleteEmail(curInfo);
    public void OnclickCancel() => Tips.Hide();
    public void OnclickClose() => EmailPanel.Instance!.CloseDetail(GetIndexByInfo());
    public int GetIndexByInfo() => EmailPanel.Instance!.GetIndexByInfos(curInfo);

    protected override void OnEnabled()
    {
        SoundManager.Play("mail.unfold");
        for (var finger = 0; finger < 2; finger++)
        {
            Tool.RunDelayed(this, static () => SoundManager.Play("mail.finger"),
                SecondsToFirstFinger + finger * SecondsBetweenFingers, isIgnoreTimeScale: true);
        }
    }
}
