using System.Numerics;

namespace Game.Screens;

/// <summary>The result of an expedition. The player owns the rewards as soon as this opens.</summary>
public sealed class ExpeditionResultPanel : UPanelBase<ExpeditionResultPanel>
{
    private const int LevelInLog = -10;
    private const float AppearIntervalSeconds = 0.12f;
    private const float GrowSeconds = 0.25f;

    private static readonly Color FailureTint = new(0.56f, 0.65f, 0.94f);

    public SceneObject obj_success;
    public SceneObject obj_failed;
    public RewardItem[] rewardItems = [];
    /// <summary>The rewards of a failed expedition, by area.</summary>
    public ExpeditionArea[] failedArea = [];
    public SceneObject obj_light;
    public Image img_line;
    public Image img_view;
    public Text txt_areaName;
    public Text txt_yield;
    public CardFace[] faces = [];

    public int entranceId { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Does nothing if no expedition is under way.</summary>
    public static void Show(int entranceId)
    {
        if (Profile.expeditionData[entranceId] is not { isExpediting: true }) return;
        var screen = Open();
        screen.entranceId = entranceId;
        screen.RefreshPanel();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        if (Profile.FinishExpedition(entranceId, failedArea, rewardItems.Length) is not { } result) return;
        obj_success.SetActive(result.IsSuccess);
        obj_failed.SetActive(!result.IsSuccess);
        obj_light.SetActive(result.IsSuccess);
        img_line.color = result.IsSuccess ? Palette.Gold : FailureTint;
        img_view.color = result.IsSuccess ? Color.White : FailureTint;
        ImageUtil.SetSprite(img_view, $"expedition_{result.Area}_{entranceId}");
        txt_areaName.text = Profile.expeditionArea[result.Area].areaName;
        txt_yield.text = ExpeditionLoot.Percent(result.Chance);
        faces.Show(result.Cards, static (face, card) => face.Show(card.cardId, card.star));
        ShowRewards(result.Rewards);
        SoundManager.Play("journey.home");
        USDKUtils.ULogSender.send307PlayLog(result: 1, (int)Profile.gameMode, itemCostCount: 0, LevelInLog, UDataSupport.Instance.DiamondCount,
            Texts.Of((int)Profile.CurPlayerId), PlayerExperience.Level, gameTimeSeconds: 0);
    }

    /// <summary>The entrance leads to another area by now, so the details close too.</summary>
    public override void OnClose() => PanelAnim.Close(this, () =>
    {
        GoBack();
        if (UPanelManager.Instance!.IsOpen(nameof(ExpeditionDetailPanel))) ExpeditionDetailPanel.Instance!.OnClose();
        else ExpeditionPanel.Show(null);
    });

    private void ShowRewards(RewardAttr?[] rewards)
    {
        for (var i = 0; i < rewardItems.Length; i++)
        {
            var item = rewardItems[i];
            var reward = rewards.ElementAtOrDefault(i);
            item.Object.SetActive(reward != null);
            if (reward == null) continue;
            item.Init(reward, "", scaleToSize: false);
            item.Transform.LocalScale = Vector3.Zero;
            Tween.Scale(item.Transform, Vector3.One, GrowSeconds).Eased(Ease.OutBack).Delayed(0.3f + i * AppearIntervalSeconds).Unscaled();
        }
    }
}
