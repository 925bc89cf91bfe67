using System.Collections;

namespace Game.Screens;

/// <summary>The first hints for a screen that has just become available.</summary>
public sealed partial class MainEntranceGroup
{
    public GuideInfo guideCardGroupPanel;
    public GuideInfo guideDevicesPanel;
    public GuideInfo guideHolyPanel;
    public GuideInfo guideCapsule;

    private void CheckGuides(int passed, int level)
    {
        if (passed == FeatureUnlocks.DeckFrom && Profile.guideCardGroup == DeckTutorial.Open)
        {
            Guide(guideCardGroupPanel, "瓦伦：现在让我们看看我们拥有哪些卡牌，记住这些卡牌只有装备在身上才能发挥作用");
        }
        GuideToDevices(passed, level);
        if (passed >= FeatureUnlocks.RelicsFrom && Profile.guideHolyUpLv == RelicTutorial.Upgrade) Guide(guideHolyPanel, guideHolyPanel.guideMessage);
        if (passed == FeatureUnlocks.GenesFrom && Profile.guideGene == GeneTutorial.OpenLaboratory)
        {
            Guide(guideCapsule, "瓦伦：强化基因需要消耗大量的卢玛因子，在因子收集室中我们可以收集自身散发出来的卢玛因子。", () => Profile.guideGene = GeneTutorial.OpenTrials);
        }
        if (passed == ElementTutorial.Stage && Profile.guideElement == ElementTutorial.OpenLaboratory)
        {
            Guide(guideCapsule, guideCapsule.guideMessage, () => Profile.guideElement = ElementTutorial.MakeCapsule);
        }
    }

    private void GuideToDevices(int passed, int level)
    {
        if (passed == HeroTutorial.SlotStage && Profile.guideHeroUpLv == HeroTutorial.AwaitDevices)
        {
            Profile.guideHeroUpLv = HeroTutorial.OpenDevices;
            Guide(guideDevicesPanel, "瓦伦：装备系统开启了，让我带你去领取新人的战斗装备吧。");
        }
        if (passed < FeatureUnlocks.DevicesFrom || level < 15 || Profile.guideHeroUpLv != HeroTutorial.AwaitBetterDevice) return;
        if (Profile.savePassDiffChapterI == 0)
        {
            Profile.guideHeroUpLv = HeroTutorial.SelectDevice;
            Guide(guideDevicesPanel, "瓦伦：发现了新的装备，现在让我们回到装备界面。");
        }
        else if (Profile.savePassDiffChapterI >= 1) Profile.guideHeroUpLv = HeroTutorial.Done;
    }

    /// <summary>Shows a hint. If several are due, only the last one is shown.</summary>
    private void Guide(GuideInfo step, string words, Action? learnt = null)
    {
        step.guideMessage = words;
        RestartRoutine(nameof(ShowGuide), (step, learnt));
    }

    /// <summary>Waits until the player isn't busy. If another screen covers the lobby by then, no hint is shown.</summary>
    private IEnumerator ShowGuide((GuideInfo Step, Action? Learnt) due)
    {
        do yield return Wait.FrameEnd;
        while (SelectRolePanel.Instance!.IsPlayerBusy);
        if (!SelectRolePanel.Instance!.IsCovered) Hint.Show(due.Step, due.Learnt);
    }
}
