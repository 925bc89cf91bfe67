namespace Game.Screens;

/// <summary>The tutorial in the first levels: the fight is paused until the player has done what is shown.</summary>
public sealed partial class GamePanel
{
    /// <summary>The delay between a jump and the hint for the attack in the air.</summary>
    private const float AirAttackDelaySeconds = 0.3f;

    public GuideInfo guideAttack;
    public GuideInfo guideSkill1;
    public GuideInfo guideSkill3;
    public GuideInfo guideJump;
    public GuideInfo guideAirAttack;
    public GuideInfo guideBaoQi;
    public GuideInfo guideEscape;
    public float jumpGuideDelay = 1;

    private void GuideEventCall(GuideEvent evt)
    {
        // The name banner of a boss may still hide the buttons, and would stay below the hint while that waits.
        clone_bossNameShow?.Hide();
        obj_normal.Show();
        ShowControls(true);
        switch (evt.step)
        {
            case GuideSteps.Attack: ShowHint(guideAttack); break;
            case GuideSteps.Skill1: ShowSkillHint(0, guideSkill1, 0, 1); break;
            case GuideSteps.Skill3: ShowSkillHint(2, guideSkill3, 2); break;
            case GuideSteps.Jump: Tool.RunDelayed(this, () => ShowHint(guideJump), jumpGuideDelay, isIgnoreTimeScale: false); break;
            case GuideSteps.JumpAttack:
                guideJump.guideMessage = "瓦伦：它飞起来了。跳上去！";
                ShowHint(guideJump, () => Tool.RunDelayed(this, () => ShowHint(guideAirAttack), AirAttackDelaySeconds, isIgnoreTimeScale: false));
                break;
            case GuideSteps.BaoQi: ShowHint(guideBaoQi); break;
            case GuideSteps.QuickResponse:
                guideEscape.tf_guideTarget = ShowEscape().Transform;
                // Escape closes the hint, but this button has no time limit: the fight goes on with it, and needs the skills.
                ShowHint(guideEscape, () => ShowControls(true));
                break;
        }
    }

    /// <summary>Shows a new skill that flies to its button, then waits until the player uses it.</summary>
    private void ShowSkillHint(int iconIndex, GuideInfo step, params int[] unlockedSkills)
    {
        GuidePanel.Show(img_skillsIcon[iconIndex], () =>
        {
            foreach (var skillIndex in unlockedSkills) skills[skillIndex].Show();
            ShowHint(step);
        });
        PauseForHint();
    }

    /// <summary>Shows a hint and pauses the fight. Fight buttons act when pressed, so the hint passes on the press instead of a click.</summary>
    private static void ShowHint(GuideInfo step, Action? onDone = null)
    {
        if (!step.tf_guideTarget.Object.ActiveInTree)
        {
            onDone?.Invoke();
            return;
        }
        GuidePanel.Show(step, PassEventType.PointerDown, callBackShowFinger: null, onDone);
        PauseForHint();
    }

    /// <summary>Pauses the fight as long as the hint is open, no matter how it closes.</summary>
    private static void PauseForHint() => GameSpeed.Hold(GuidePanel.Instance!, SpeedReason.Pause, scale: 0);
}
