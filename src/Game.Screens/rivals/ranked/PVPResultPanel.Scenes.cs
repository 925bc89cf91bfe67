using System.Numerics;

namespace Game.Screens;

/// <summary>The presentation of a result: the progress bar, the winning streak, and a scene of its own for a promotion.</summary>
public sealed partial class PVPResultPanel
{
    private const float BarSeconds = 0.8f;
    private const float StreakDelaySeconds = 0.9f;
    private const float SceneDelaySeconds = 1.5f;
    /// <summary>The fewest wins in a row that are shown as a streak.</summary>
    private const int MinStreak = 2;

    /// <summary>The scene that shows only the new badge.</summary>
    public SceneObject obj_rise;
    public Image img_rise;
    public Text txt_rise;

    /// <summary>What still has to be shown before the player can leave.</summary>
    private readonly Queue<Action> pendingScenes = [];

    public void OnClickRise()
    {
        obj_rise.Hide();
        ShowNextScene();
    }

    /// <summary>Shows the next scene without waiting; leaves once all have been shown.</summary>
    public override void OnClose()
    {
        if (obj_rise.ActiveSelf)
        {
            OnClickRise();
        }
        else if (pendingScenes.Count > 0)
        {
            ShowNextScene();
        }
        else
        {
            var isLose = !isSuccess;
            BattleExit.Leave(this, () => PVPPreparePanel.Show(isLose));
        }
    }

    private void AnimateScore(Division previousDivision, int previousScore, int award)
    {
        // After a change of division the bar starts at the end where the new division is entered.
        if (Pvp.CurDivision < previousDivision) img_jindu.fillAmount = 1;
        else img_jindu.fillAmount = Pvp.CheckExp(Math.Max(previousScore, Pvp.GetDivisionLimitScore(Pvp.CurDivision)));
        var target = Pvp.CheckExp(RankedScore.Current);
        Tween.Value(() => img_jindu.fillAmount, fill => img_jindu.fillAmount = fill, target, BarSeconds, img_jindu).Eased(Ease.OutCubic).Unscaled();
        obj_comBo.Hide();
        if (Pvp.ContinuousSuccessTimes >= MinStreak) Tool.RunDelayed(this, ShowStreak, StreakDelaySeconds, isIgnoreTimeScale: true);
        if (Pvp.CurDivision > previousDivision) pendingScenes.Enqueue(ShowPromotion);
        if (award > 0) pendingScenes.Enqueue(() => GetNewPanel.Show(award));
        if (Pvp.CurDivision < previousDivision) SoundManager.Play("ranked.down");
        Tool.RunDelayed(this, ShowNextScene, SceneDelaySeconds, isIgnoreTimeScale: true);
    }

    private void ShowNextScene()
    {
        if (!obj_rise.ActiveSelf && pendingScenes.TryDequeue(out var showScene)) showScene();
    }

    private void ShowStreak()
    {
        txt_comBo.text = Language.Of("{0}场连胜", Pvp.ContinuousSuccessTimes);
        obj_comBo.Show();
        obj_comBo.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(obj_comBo.Transform, 1, 0.3f).Eased(Ease.OutBack).Unscaled();
    }

    private void ShowPromotion()
    {
        ImageUtil.SetSprite(img_rise, DivisionBadge.Large(Pvp.CurDivision));
        txt_rise.text = Profile.GetDivisionTxt(Pvp.CurDivision, isLoading: false);
        obj_rise.Show();
        SoundManager.Play("ranked.gong");
    }
}
