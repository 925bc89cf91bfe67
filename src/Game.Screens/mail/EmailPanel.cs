namespace Game.Screens;

/// <summary>The player's mails, and the one that is open.</summary>
public sealed class EmailPanel : UPanelBase<EmailPanel>
{
    public EmailItem item;
    public Transform parent;
    public Text txt_num;
    public EmailContent curContent;
    /// <summary>The button that takes all rewards, in gold while that is the next thing to do.</summary>
    public SceneObject btn_all;
    /// <summary>The same button in blue, while there is nothing to take or an open mail has the gold button.</summary>
    public SceneObject btn_allBeside;
    public SceneObject obj_waiting;
    public SceneObject obj_none;

    private readonly List<EmailItem> rows = [];

    /// <summary>The rows that are shown.</summary>
    public List<EmailItem> listItem => rows.FindAll(row => row.Object.ActiveSelf);

    private static DataManager Profile => DataManager.Instance;
    private static List<EmailInfo> Inbox => Profile.GetHaveEmailInfo(true);

    public static bool HasRewards => Inbox.Exists(HasReward);

    public static void Show()
    {
        var panel = Open();
        panel.RefreshPanel();
        panel.ScrollToReward();
    }

    public void RefreshPanel()
    {
        InitItem();
        txt_num.text = Language.Label(Language.Of("邮件数量："), Texts.Of(Inbox.Count));
        obj_none.SetActive(Inbox.Count == 0);
        obj_waiting.SetActive(Inbox.Count > 0);
        if (curContent.Object.ActiveSelf) ShowContent(curContent.curInfo);
        ShowButtons();
    }

    public void InitItem() => rows.Fill(item, parent, Inbox, static (row, mail) => row.Init(mail.listReward, mail));

    public void ShowDetail(EmailInfo info)
    {
        // Closes the mail that was open, so that the next one plays its opening.
        SetContentOpen(false);
        ShowContent(info);
        SetContentOpen(true);
    }

    public void CloseDetail(int index)
    {
        SetContentOpen(false);
        if (index >= 0) listItem[index].CloseDetail();
    }

    /// <summary>-1 when the mail has no row.</summary>
    public int GetIndexByInfos(EmailInfo info) => listItem.FindIndex(row => row.curInfo == info);

    public void OnDeleteEmail(EmailInfo info)
    {
        Profile.DeleteMail(info);
        CloseIfDeleted();
        RefreshPanel();
    }

    /// <summary>Takes the rewards of a mail and shows them. The daily mails of a card or pass are deleted then.</summary>
    public List<RewardAttr> ClaimRewards(EmailInfo mail)
    {
        var rewards = Profile.TakeMail(mail);
        SoundManager.Play("mail.stamp");
        CloseIfDeleted();
        RefreshPanel();
        if (rewards.Count > 0) GetNewPanel.Show(rewards, null);
        return rewards;
    }

    public void OnclickOnekeyGet()
    {
        if (!USDKUtils.UCommon.IsHaveInternet)
        {
            Tip.Show("无网络");
            return;
        }
        var summary = new List<RewardAttr>();
        // Mails without a reward stay as they are.
        foreach (var mail in Inbox.FindAll(HasReward))
        {
            foreach (var reward in Profile.TakeMail(mail)) AddToSummary(summary, mail.type, reward);
        }
        CloseIfDeleted();
        RefreshPanel();
        if (summary.Count == 0)
        {
            Tip.Show("没有可领取的奖励!");
            return;
        }
        SoundManager.Play("mail.stamp");
        GetNewPanel.Show(summary, null);
    }

    public void OnclickOneKeyDelect()
    {
        foreach (var mail in Inbox.FindAll(mail => mail.isGet == 1)) Profile.DeleteMail(mail);
        CloseIfDeleted();
        RefreshPanel();
        ScrollToReward();
    }

    /// <summary>An open question about deleting a mail is cancelled first.</summary>
    public override void OnClose()
    {
        if (curContent.Tips.ActiveInTree) curContent.OnclickCancel();
        else BackNavigation.Leave(this);
    }

    protected override void _OnEnable() => SetContentOpen(false);

    /// <summary>Scrolls to the first mail with a reward, which may be below many that were read.</summary>
    private void ScrollToReward()
    {
        var list = parent.Object.GetInParents<ScrollView>(withHidden: true)!;
        var rowHeight = item.Rect!.Height + parent.Object.Get<VerticalLayout>()!.spacing;
        var hiddenHeight = rowHeight * Inbox.Count - list.Rect!.Height;
        if (hiddenHeight <= 0)
        {
            list.VerticalPosition = 1;
            return;
        }
        var heightAboveReward = rowHeight * Inbox.FindIndex(HasReward);
        list.VerticalPosition = 1 - Math.Clamp(heightAboveReward / hiddenHeight, 0, 1);
    }

    private void ShowContent(EmailInfo info)
    {
        foreach (var row in rows)
        {
            if (row.curInfo == info) row.OpenDetail();
            else row.CloseDetail();
        }
        curContent.Init(info);
    }

    private void CloseIfDeleted()
    {
        if (curContent.Object.ActiveSelf && curContent.curInfo.isDelect == 1) SetContentOpen(false);
    }

    private void SetContentOpen(bool isOpen)
    {
        curContent.Object.SetActive(isOpen);
        ShowButtons();
    }

    private void ShowButtons()
    {
        var hasMailButton = curContent.Object.ActiveSelf && curContent.curInfo.isGet == 0;
        var isClaimNext = HasRewards && !hasMailButton;
        btn_all.SetActive(isClaimNext);
        btn_allBeside.SetActive(!isClaimNext);
    }

    private static bool HasReward(EmailInfo mail) => mail is { isGet: 0, listReward.Count: > 0 };

    /// <summary>Adds a reward to a summary. Rewards of passes, seasons and support get entries of their own; all others are merged by item.</summary>
    private static void AddToSummary(List<RewardAttr> summary, EmailRewardType kind, RewardAttr reward)
    {
        var isSeparate = kind is EmailRewardType.月卡奖励 or EmailRewardType.PVP段位奖励 or EmailRewardType.人工奖励 or EmailRewardType.抽卡券礼包奖励;
        if (!isSeparate && summary.Find(entry => entry.itemId == reward.itemId) is { } existingEntry) existingEntry.num += reward.num;
        else summary.Add(new RewardAttr(reward.itemId, reward.num));
    }
}
