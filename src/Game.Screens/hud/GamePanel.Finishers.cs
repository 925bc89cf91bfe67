using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>The finishers, the burst in fights between players, and the combo counter.</summary>
public sealed partial class GamePanel
{
    private const float ComboSeconds = 1;

    public SceneObject obj_BtnKO;
    /// <summary>The cut-in of a finisher. It plays in real time, because the fight is paused.</summary>
    public TweenComponent skelAnim;
    public Image img_finisher;
    public Image img_finisherEcho;
    public Image img_finisherBand;
    public SoundClip? ac_finisher;
    /// <summary>The picture and the background color of the cut-in, by the hero's index in the roster.</summary>
    public string[] skelAssetName = [];
    public Color[] skelColor = [];
    /// <summary>How far the picture is raised, as a share of its height, for heroes whose face is low in it.</summary>
    public float[] skelLift = [];

    public SceneObject obj_BtnBaoQi;
    public Image img_baoQiCDMask;
    public Text txt_baoQiCD;
    public SceneObject[] baoQiPoints = [];
    public Image img_BaoQiValue;

    public SceneObject obj_combo;
    public ImageNunRoll comboRoll;
    public TweenComponent anim_combo;

    /// <summary>Whether the battle offers the finisher. The button is hidden while a more urgent prompt is shown.</summary>
    private bool canFinish;
    private IDisposable? finisherPause;
    private float comboEndTime;

    private string? FinisherFace => skelAssetName.ElementAtOrDefault(DataManager.Instance.curPlayerI);

    public void OnClickZhanSha()
    {
        if (skelAnim.Object.ActiveSelf) return;
        if (Fight?.SetPlayerZhanSha() != true)
        {
            OfferFinisher(isOffered: false);
            return;
        }
        var heroIndex = DataManager.Instance.curPlayerI;
        if (FinisherFace is { } picture)
        {
            foreach (var face in (Image[])[img_finisher, img_finisherEcho])
            {
                ImageUtil.SetSprite(face, picture);
                face.Rect!.Pivot = new Vector2(0.5f, 0.5f - skelLift.ElementAtOrDefault(heroIndex));
            }
        }
        if (heroIndex < skelColor.Length) img_finisherBand.color = skelColor[heroIndex];
        skelAnim.Object.Show();
        finisherPause = GameSpeed.Hold(skelAnim, SpeedReason.Pause, scale: 0);
        obj_pauseBtn.Hide();
        skelAnim.Restart();
        SoundManager.self.SetEffectAC(ac_finisher);
    }

    public void OnClickBaoQi() => Send(new UGameEvent(EventTags.ClickExplosiveGas));

    private void ShowBtnKO(NoticeUIKO evt) => OfferFinisher(evt.start);

    private void OfferFinisher(bool isOffered)
    {
        canFinish = isOffered;
        // Load the picture in advance; otherwise the cut-in could begin without it.
        if (isOffered && FinisherFace is { } face) Content.Sprite(face)?.Picture.ReadAhead();
        obj_BtnKO.SetActive(canFinish && !IsPromptOpen);
    }

    private void EndFinisherCutIn()
    {
        finisherPause?.Dispose();
        obj_pauseBtn.Show();
        skelAnim.Object.Hide();
    }

    private void GasPointChangeCall(GasPointChange evt)
    {
        for (var i = 0; i < baoQiPoints.Length; i++) baoQiPoints[i].SetActive(i < evt.count);
    }

    private void GasValueChangeCall(GasValueChange evt) => img_BaoQiValue.fillAmount = Math.Clamp(evt.gasPercent, 0, 1);

    private void PlayerExplosiveGasCall(PlayerExplosiveGas evt) => StartRoutine(nameof(ExplosiveGasSkillEnterCD), evt.cd);

    private IEnumerator ExplosiveGasSkillEnterCD(float seconds) => RunCooldown(img_baoQiCDMask, txt_baoQiCD, seconds);

    /// <summary>Shows a cooldown and counts it down itself.</summary>
    private static IEnumerator RunCooldown(Image mask, Text seconds, float totalSeconds)
    {
        mask.Object.Show();
        for (var remainingSeconds = totalSeconds; remainingSeconds > 0; remainingSeconds -= Time.Step)
        {
            Cooldown.Show(mask, seconds, remainingSeconds, totalSeconds);
            yield return null;
        }
        mask.Object.Hide();
    }

    private void PlayerCombCall(PlayerComboEvent evt)
    {
        var resultData = LevelGoalManager.Instance!.gameResultData;
        resultData.maxCombo = Math.Max(resultData.maxCombo, evt.comboI);
        comboEndTime = Time.Now + ComboSeconds;
        obj_combo.Show();
        comboRoll.Show(evt.comboI);
        anim_combo.Restart();
    }

    private void HideCombo()
    {
        if (Time.Now >= comboEndTime) obj_combo.Hide();
    }
}
