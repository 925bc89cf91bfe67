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
    private static MeiRiRenWu Panel => FuLiPanel.Instance!.meiRiRenWu;

    private Transform AnimatedPart => Transform.Child(0);

    public void Init(RenWuAttr attr, bool reSet)
    {
        this.attr = attr;
        var count = Profile.meiRiRenWuData[(int)attr.type];
        var isDone = count >= attr.completeTimes;
        var isClaimed = isDone && Profile.isGetMeiRiRenWuReward[attr.todayRenWuIndex];
        obj_finishedShow.SetActive(isDone);
        obj_haveGetReward.SetActive(isClaimed);
        obj_getRewardBtn.SetActive(isDone && !isClaimed);
        obj_goBtn.SetActive(!isDone);
        txt_taskDes.text = string.Format(ULanguageManager.GetString(attr.type.ToString()), attr.completeTimes);
        MissionNavigation.ShowIcon(img_icon, DataManager.RoomOfTask(attr.type));
        txt_progress.text = $"{Math.Min(count, attr.completeTimes)}/{attr.completeTimes}";
        img_progress.fillAmount = (float)count / attr.completeTimes;
        rewardItems.Show(attr.rewardAttrs);
        if (!reSet) return;
        Tween.KillAll(AnimatedPart);
        AnimatedPart.LocalPosition = Vector3.Zero;
        AnimatedPart.LocalScale = Vector3.One;
        if (AnimatedPart.Object.Get<CanvasGroup>() is { } group) group.alpha = 1;
        Object.Show();
    }

    public void OnClickToGetReward()
    {
        var panel = Panel;
        if (!panel.showRenWuAttrs.Contains(attr)) return;
        if (Profile.TakeRenWu(attr).Count == 0)
        {
            // Midnight has replaced the tasks.
            panel.Show();
            return;
        }
        SoundManager.Play("ac_get");
        panel.showRenWuAttrs.Remove(attr);
        var isLast = panel.showRenWuAttrs.Count < panel.meiRiRenWuItem.Length;
        PlayAnimations(panel.hideItemAnims, isLast ? Object.Hide : ShowNextTask);
        panel.RefreshSummary();
    }

    public void OnClickToGoTo() => MissionNavigation.EnterFor(attr.type);

    /// <summary>Shows the first task that had no row yet.</summary>
    private void ShowNextTask()
    {
        Init(Panel.showRenWuAttrs[Panel.meiRiRenWuItem.Length - 1], reSet: false);
        PlayAnimations(Panel.showItemAnims, onFinished: null);
    }

    private void PlayAnimations(MeiRiRenWu.MeiRiRenWuItemAnim[] animations, Action? onFinished)
    {
        foreach (var animation in animations)
        {
            DataManagerExternal.ShowAnim(AnimatedPart, animation.itemAnims, animation.useCallBack ? onFinished : null);
        }
    }
}
