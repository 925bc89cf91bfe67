using System.Numerics;

namespace Game.Screens;

/// <summary>A task of the day. Its first child is the part that is animated.</summary>
public sealed class MeiRiRenWuItem : Component
{
    public SceneObject obj_finishedShow;
    public Text txt_taskDes;
    public RewardItem[] rewardItems = [];
    public SceneObject obj_haveGetReward;
    public SceneObject obj_getRewardBtn;
    public SceneObject obj_goBtn;
    public Image img_icon;
    public Image img_progress;
    public Text txt_progress;

    public RenWuAttr attr { get; private set; } = new();

    private static DataManager Profile => DataManager.Instance;
    private static MeiRiRenWu List => FuLiPanel.Instance!.meiRiRenWu;

    private Transform Moving => Transform.Child(0);

    public void Init(RenWuAttr attr, bool reSet)
    {
        this.attr = attr;
        var count = Profile.meiRiRenWuData[(int)attr.type];
        var isDone = count >= attr.completeTimes;
        var isPaid = isDone && Profile.isGetMeiRiRenWuReward[attr.todayRenWuIndex];
        obj_finishedShow.SetActive(isDone);
        obj_haveGetReward.SetActive(isPaid);
        obj_getRewardBtn.SetActive(isDone && !isPaid);
        obj_goBtn.SetActive(!isDone);
        txt_taskDes.text = string.Format(ULanguageManager.GetString(attr.type.ToString()), attr.completeTimes);
        MissionNavigation.ShowIcon(img_icon, DataManager.RoomOfTask(attr.type));
        txt_progress.text = $"{Math.Min(count, attr.completeTimes)}/{attr.completeTimes}";
        img_progress.fillAmount = (float)count / attr.completeTimes;
        rewardItems.Show(attr.rewardAttrs);
        if (!reSet) return;
        Tween.KillAll(Moving);
        Moving.LocalPosition = Vector3.Zero;
        Moving.LocalScale = Vector3.One;
        if (Moving.Object.Get<CanvasGroup>() is { } group) group.alpha = 1;
        Object.Show();
    }

    public void OnClickToGetReward()
    {
        var list = List;
        if (!list.showRenWuAttrs.Contains(attr)) return;
        if (Profile.TakeRenWu(attr).Count == 0)
        {
            // Midnight has replaced the tasks.
            list.Show();
            return;
        }
        SoundManager.Play("ac_get");
        list.showRenWuAttrs.Remove(attr);
        var isLast = list.showRenWuAttrs.Count < list.meiRiRenWuItem.Length;
        Play(list.hideItemAnims, isLast ? Object.Hide : ShowNext);
        list.RefreshSummary();
    }

    public void OnClickToGoTo() => MissionNavigation.EnterFor(attr.type);

    /// <summary>Shows the first task that had no row yet.</summary>
    private void ShowNext()
    {
        Init(List.showRenWuAttrs[List.meiRiRenWuItem.Length - 1], false);
        Play(List.showItemAnims, null);
    }

    private void Play(MeiRiRenWu.MeiRiRenWuItemAnim[] motions, Action? then)
    {
        foreach (var motion in motions) DataManagerExternal.ShowAnim(Moving, motion.itemAnims, motion.useCallBack ? then : null);
    }
}
