namespace Game.Screens;

/// <summary>A step of the invitations: how many friends it takes, and its reward in hero pieces.</summary>
public sealed class InvationItem : Component
{
    private const int PieceId = (int)ItemIdEnum.斐恩渥铎碎片;

    public int invateCount = 1;
    public int rewardCount = 5;
    public Text invateProcessText;
    public Text invateTargetText;
    public Text rewardCountText;
    public SceneObject getBtn;
    public SceneObject alreadyGetBtn;

    private string ClaimKey => "InvationRrward" + Texts.Of(invateCount);
    private bool IsReached => InvitedCount >= invateCount;
    private bool IsClaimed => Saved.Flag(ClaimKey);
    private static int InvitedCount => MethodExtension.Decode(InvationPanel.Instance!.invateCount);

    public void Refresh()
    {
        invateProcessText.Object.SetActive(!IsReached);
        invateProcessText.text = Language.Of("当前邀请{0}/{1}", InvitedCount, invateCount);
        getBtn.SetActive(IsReached && !IsClaimed);
        alreadyGetBtn.SetActive(IsReached && IsClaimed);
        rewardCountText.text = "x" + Texts.Of(rewardCount);
        invateTargetText.text = Language.Of("邀请{0}人获得", invateCount);
    }

    public void OnClickGet()
    {
        if (!IsReached || IsClaimed) return;
        Saved.SetFlag(ClaimKey, true);
        UDataSupport.Instance.AddItemCount(PieceId, rewardCount);
        Tip.Show(Language.Of("恭喜获得渥铎碎片x{0}", rewardCount), UPanelManager.SuccessSound);
        Refresh();
    }
}
