using System.Collections;

namespace Game.Screens;

/// <summary>The tutorials of the first fight, with a trial hero, and of the first one with the player's own team.</summary>
public sealed partial class PVPRolePanel
{
    private const int VisibleTileCount = 10;

    public GuideInfo guideTestRole;
    public GuideInfo guideRole;
    public GuideInfo guideStart;

    /// <summary>For testing: starts the tutorial of the first fight. No button calls it.</summary>
    public void OnTestGuide() => StartRoutine(TeachFirstFight((int)RolesId.瓦伦));

    private IEnumerator Guider()
    {
        yield return Wait.FrameEnd;
        if (Profile.guideFirstPVP == RankedTutorial.Fight) yield return StartRoutine(TeachFirstFight((int)PVPPreparePanel.Instance!.curTestPvpId));
        if (Profile.guidePVP != RankedTeamTutorial.Fight || !Profile.CheckAllRoleCount(MinHeroes)) yield break;
        yield return null;
        for (var i = 0; i < MinHeroes; i++)
        {
            lmrItem[i].obj_GuideBtn.Show();
            yield return PointAt(guideRole, i, size: 60);
        }
        yield return StartRoutine(PointAtStart(static () => Profile.guidePVP = RankedTeamTutorial.Done));
    }

    private IEnumerator TeachFirstFight(int hero)
    {
        var trialIndex = UnlockTrialHero(hero);
        yield return PointAt(guideTestRole, Math.Max(trialIndex, 0), size: 70);
        scroll.VerticalPosition = 1;
        yield return PointAt(guideRole, trialIndex > 0 ? 0 : 1, size: 70);
        yield return StartRoutine(PointAtStart(static () => Profile.guideFirstPVP = RankedTutorial.GoBack));
    }

    /// <summary>Unlocks the trial hero in the list and returns its index, or -1.</summary>
    private int UnlockTrialHero(int hero)
    {
        var trialIndex = Array.FindIndex(lmrItem, tile => tile.roleId == hero);
        scroll.VerticalPosition = trialIndex < VisibleTileCount ? 1 : 0;
        if (trialIndex < 0) return trialIndex;
        lmrItem[trialIndex].isPVPTest = true;
        lmrItem[trialIndex].obj_lock.Hide();
        return trialIndex;
    }

    private Wait PointAt(GuideInfo step, int tileIndex, int size)
    {
        step.tf_guideTarget = lmrItem[tileIndex].Img_role.Transform;
        return ShowStep(step, size, keepsSize: true);
    }

    /// <summary>Waits for a full team first: the player may have skipped the steps for picking it.</summary>
    private IEnumerator PointAtStart(Action onLearned)
    {
        yield return Wait.Until(() => pvpTeamIds.Count >= MinHeroes);
        yield return ShowStep(guideStart, size: 100, keepsSize: false, onLearned);
    }

    /// <summary>Shows a step of the tutorial and waits until the player has clicked its target.</summary>
    private static Wait ShowStep(GuideInfo step, int size, bool keepsSize, Action? onLearned = null)
    {
        var isDone = false;
        GuidePanel.Show(step, PassEventType.OnlyClick, callBackShowFinger: null, () =>
        {
            isDone = true;
            onLearned?.Invoke();
        }, size, size, keepsSize);
        return Wait.Until(() => isDone);
    }
}
