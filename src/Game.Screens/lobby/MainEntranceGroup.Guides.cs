using System.Collections;

namespace Game.Screens;

/// <summary>The first hints for a screen that has just become available.</summary>
public sealed partial class MainEntranceGroup
{
    /// <summary>The player level from which a hint leads to a better device.</summary>
    private const int BetterDeviceLevel = 15;

    public GuideInfo guideCardGroupPanel;
    public GuideInfo guideDevicesPanel;
    public GuideInfo guideHolyPanel;
    public GuideInfo guideCapsule;

    private void CheckGuides(int passedStage, int playerLevel)
    {
        if (passedStage == FeatureUnlocks.DeckStage && Profile.guideCardGroup == DeckTutorial.Open)
        {
            ShowHint(guideCardGroupPanel, "瓦伦：现在让我们看看我们拥有哪些卡牌，记住这些卡牌只有装备在身上才能发挥作用");
        }
        GuideToDevices(passedStage, playerLevel);
        if (passedStage >= FeatureUnlocks.RelicsStage && Profile.guideHolyUpLv == RelicTutorial.Upgrade)
        {
            ShowHint(guideHolyPanel, guideHolyPanel.guideMessage);
        }
        if (passedStage == FeatureUnlocks.GenesStage && Profile.guideGene == GeneTutorial.OpenLaboratory)
        {
            ShowHint(guideCapsule, "瓦伦：强化基因需要消耗大量的卢玛因子，在因子收集室中我们可以收集自身散发出来的卢玛因子。", () => Profile.guideGene = GeneTutorial.OpenTrials);
        }
        if (passedStage == ElementTutorial.Stage && Profile.guideElement == ElementTutorial.OpenLaboratory)
        {
            ShowHint(guideCapsule, guideCapsule.guideMessage, () => Profile.guideElement = ElementTutorial.MakeCapsule);
        }
    }

    private void GuideToDevices(int passedStage, int playerLevel)
    {
        if (passedStage == HeroTutorial.SlotStage && Profile.guideHeroUpLv == HeroTutorial.AwaitDevices)
        {
            Profile.guideHeroUpLv = HeroTutorial.OpenDevices;
            ShowHint(guideDevicesPanel, "瓦伦：装备系统开启了，让我带你去领取新人的战斗装备吧。");
        }
        if (passedStage < FeatureUnlocks.DevicesStage || playerLevel < BetterDeviceLevel) return;
        if (Profile.guideHeroUpLv != HeroTutorial.AwaitBetterDevice) return;
        if (Profile.savePassDiffChapterI == 0)
        {
            Profile.guideHeroUpLv = HeroTutorial.SelectDevice;
            ShowHint(guideDevicesPanel, "瓦伦：发现了新的装备，现在让我们回到装备界面。");
        }
        else if (Profile.savePassDiffChapterI >= 1)
        {
            Profile.guideHeroUpLv = HeroTutorial.Done;
        }
    }

    /// <summary>Shows a hint. If several are due, only the last one is shown.</summary>
    private void ShowHint(GuideInfo step, string message, Action? onLearned = null)
    {
        step.guideMessage = message;
        RestartRoutine(nameof(ShowGuide), (step, onLearned));
    }

    /// <summary>Waits until the player isn't busy. If another screen covers the lobby by then, no hint is shown.</summary>
    private IEnumerator ShowGuide((GuideInfo Step, Action? OnLearned) hint)
    {
        do yield return Wait.FrameEnd;
        while (SelectRolePanel.Instance!.IsPlayerBusy);
        if (!SelectRolePanel.Instance!.IsCovered) Hint.Show(hint.Step, hint.OnLearned);
    }
}
