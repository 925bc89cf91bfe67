using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>An entrance of the expeditions: its area, its rewards, and its duration or the time that is left.</summary>
public sealed class ExpeditionPanelItem : Component
{
    private static readonly Vector2 NormalSize = new(384, 548);
    private static readonly Vector2 FrontSize = new(428, 596);
    private static readonly Color LineColor = new(0.56f, 0.65f, 0.94f, 0.7f);

    public int entranceIndex;
    public Image img_areaIcon;
    public Text txt_areaName;
    public SceneObject[] obj_areaStar = [];
    public RewardItem[] rewardItems = [];
    public SceneObject obj_box;
    public SceneObject obj_NotExpediting;
    public Text txt_needTime;
    public SceneObject obj_Expediting;
    public Text txt_leftTime;
    public SceneObject obj_getRewardBtn;
    /// <summary>The view of the area from this entrance.</summary>
    public Image img_view;
    public Image img_line;
    public Image img_box;
    public Text txt_line;
    public SceneObject obj_sky;
    public ExpeditionClock clock;
    /// <summary>The glow around a finished expedition.</summary>
    public SceneObject obj_glow;

    public bool IsFinished => obj_Expediting.ActiveSelf && obj_getRewardBtn.ActiveSelf;

    private static DataManager Profile => DataManager.Instance;
    private ExpeditionPanel Panel => GetInParents<ExpeditionPanel>(withHidden: true)!;

    public void Init()
    {
        var data = Profile.expeditionData[entranceIndex]!;
        var area = Profile.expeditionArea[data.expeditionAreaIndex];
        var attr = area.expeditionAttrs[entranceIndex];
        txt_areaName.text = area.areaName;
        txt_line.text = attr.line;
        ImageUtil.SetSprite(img_areaIcon, "UI_Expedition_area" + Texts.Of(data.expeditionAreaIndex));
        ImageUtil.SetSprite(img_view, $"expedition_{data.expeditionAreaIndex}_{entranceIndex}");
        // The last area lies among the stars, without clouds.
        obj_sky.SetActive(data.expeditionAreaIndex < Profile.expeditionArea.Length - 1);
        for (var i = 0; i < obj_areaStar.Length; i++) obj_areaStar[i].SetActive(i < area.areaStar);
        rewardItems.ShowGroups(attr.rewards, withCounts: false);
        ShowBox(attr);
        obj_Expediting.SetActive(data.isExpediting);
        obj_NotExpediting.SetActive(!data.isExpediting);
        StopRoutine(nameof(DaoJiShi));
        if (!data.isExpediting)
        {
            txt_needTime.text = Language.Of("耗时:{0}小时", attr.expeditionTime);
            return;
        }
        var remainingSeconds = Profile.ExpeditionRemainingSeconds(entranceIndex);
        ShowFinished(remainingSeconds <= 0);
        if (remainingSeconds > 0) StartRoutine(nameof(DaoJiShi), (int)Math.Ceiling(remainingSeconds));
    }

    public void OnClickToDetailPanel()
    {
        // A second press would open the details over a result.
        if (!Object.ActiveInTree) return;
        Panel.HidePanelSelf();
        ExpeditionDetailPanel.Show(entranceIndex);
    }

    public void OnClickToGetReward() => ExpeditionResultPanel.Show(entranceIndex);

    public void OnClickBox()
    {
        if (Profile.GetExpeditionBox(entranceIndex) is { } box) Panel.ShowBoxReward(box);
    }

    /// <summary>Of several finished expeditions only the one in front has the key.</summary>
    public void ShowInFront(bool isFront)
    {
        obj_getRewardBtn.Get<DelayedHotkey>()!.Enabled = isFront;
        Rect!.Size = isFront ? FrontSize : NormalSize;
        img_line.color = IsFinished ? Palette.Gold : LineColor;
        obj_glow.SetActive(IsFinished);
    }

    /// <summary>Counts down by the clock, because the computer may have slept meanwhile.</summary>
    public IEnumerator DaoJiShi(int seconds)
    {
        if (seconds < 0) yield break;
        while (seconds >= 0)
        {
            clock.Show(txt_leftTime, seconds);
            yield return Wait.Seconds(1);
            seconds = Math.Min(seconds - 1, (int)Math.Ceiling(Profile.ExpeditionRemainingSeconds(entranceIndex)));
        }
        ShowFinished(true);
        SoundManager.Play("journey.home");
        Panel.BringFinishedToFront();
    }

    private void ShowFinished(bool isFinished)
    {
        txt_leftTime.Object.SetActive(!isFinished);
        clock.Object.SetActive(!isFinished);
        obj_getRewardBtn.SetActive(isFinished);
    }

    /// <summary>The last box of an area is the best one.</summary>
    private void ShowBox(ExpeditionAttr attr)
    {
        var box = Profile.GetExpeditionBox(entranceIndex);
        obj_box.SetActive(box != null);
        if (box != null) ImageUtil.SetSprite(img_box, box == attr.box[^1].boxAttr ? "chest_gold" : "chest_silver");
    }
}
