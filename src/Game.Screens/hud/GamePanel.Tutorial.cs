namespace Game.Screens;

/// <summary>The first levels teach the controls: the fight stands still until the player has done what he is shown.</summary>
public sealed partial class GamePanel
{
    /// <summary>Between a jump and the blow from it.</summary>
    private const float SecondsInTheAir = 0.3f;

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
        // A boss's name may have them hidden still, and it would stand below the hint as long as that waits.
        clone_bossNameShow?.Hide();
        obj_normal.Show();
        ShowControls(true);
        switch (evt.step)
        {
            case GuideSteps.Attack: Teach(guideAttack); break;
            case GuideSteps.Skill1: TeachSkill(0, guideSkill1, 0, 1); break;
            case GuideSteps.Skill3: TeachSkill(2, guideSkill3, 2); break;
            case GuideSteps.Jump: Tool.RunDelayed(this, () => Teach(guideJump), jumpGuideDelay, false); break;
            case GuideSteps.JumpAttack:
                guideJump.guideMessage = "瓦伦：它飞起来了。跳上去！";
                Teach(guideJump, () => Tool.RunDelayed(this, () => Teach(guideAirAttack), SecondsInTheAir, false));
                break;
            case GuideSteps.BaoQi: Teach(guideBaoQi); break;
            case GuideSteps.QuickResponse:
                guideEscape.tf_guideTarget = ShowEscape().Transform;
                Teach(guideEscape);
                break;
        }
    }

    /// <summary>The new skill flies to its place, and then waits for its first use.</summary>
    private void TeachSkill(int icon, GuideInfo step, params int[] shown)
    {
        GuidePanel.Show(img_skillsIcon[icon], () =>
        {
            foreach (var skill in shown) skills[skill].Show();
            Teach(step);
        });
        StandStill();
    }

    /// <summary>The buttons of a fight act when they go down, so the hole hands on the press.</summary>
    private static void Teach(GuideInfo step, Action? then = null)
    {
        if (!step.tf_guideTarget.Object.ActiveInTree)
        {
            then?.Invoke();
            return;
        }
        GuidePanel.Show(step, PassEventType.PointerDown, null, then, 100, 100, false);
        StandStill();
    }

    /// <summary>As long as the hint is there, however it goes.</summary>
    private static void StandStill() => GameSpeed.Hold(GuidePanel.Instance!, SpeedReason.Pause, 0);
}
