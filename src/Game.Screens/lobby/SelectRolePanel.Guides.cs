using System.Collections;

namespace Game.Screens;

/// <summary>
/// Selects the hint that is due in the lobby. Each condition stands for one stage of the game. If several hold, the last hint is shown; the
/// others come back as long as their conditions hold.
/// </summary>
public sealed partial class SelectRolePanel
{
    private const int FirstHero = (int)ItemIdEnum.斐恩琉瑟;
    internal const string NewPlace = "瓦伦：新地方开门了。走，去看看。";
    private static readonly string[] PopUps =
    [
        nameof(GetNewPanel), nameof(PushPanel), nameof(PushShowGetPanel), nameof(PushCurrencyConfirmPanel), nameof(GiftPanel), nameof(GeneGiftPanel),
        nameof(RolePieceGiftPanel),
    ];

    public GuideInfo guidePickCard;
    public GuideInfo guideStartGame;
    public GuideInfo guideUpHero;
    public GuideInfo guideDayMisson;
    public GuideInfo guidePvp;
    public GuideInfo easyGuide;
    public GuideInfo guideClickRole;

    /// <summary>Whether another screen covers the lobby. No hints or offers appear then; they are checked again when the player is back.</summary>
    internal bool IsCovered => UPanelManager.Instance!.TopFullScreen("") is { } seen && seen != this;

    /// <summary>
    /// Whether the player is looking at new rewards, an offer or the player's card, answering a question, or typing a name. Hints and offers
    /// wait until that is done.
    /// </summary>
    internal bool IsPlayerBusy => Array.Exists(PopUps, IsShown) || creatNamePanel.Object.ActiveSelf || roleInfoPanel.Object.ActiveSelf;

    private IEnumerator CheckNewGuide()
    {
        do yield return Wait.FrameEnd;
        while (IsPlayerBusy);
        if (IsCovered) yield break;
        var passed = Profile.savePassChapterI;
        GuideFirstHero(passed);
        GuideEntrances(passed);
        GuideModes(passed);
        StartOffers();
    }

    private void GuideFirstHero(int passed)
    {
        if (Profile.guidePickCard == FirstHeroTutorial.Summon) Hint.Show(guidePickCard);
        // The player may have left the summoning hall without its last hint, but has the hero's pieces all the same.
        if (Profile.guidePickCard == FirstHeroTutorial.LeaveHall) Profile.guidePickCard = FirstHeroTutorial.StartBattle;
        if (Profile.guidePickCard == FirstHeroTutorial.StartBattle)
        {
            if (IsOwned(FirstHero) && roleId == FirstHero)
            {
                Guide(guideStartGame, "瓦伦：现在让我们继续战斗", () => Profile.guidePickCard = FirstHeroTutorial.Done);
            }
            else Hint.Show(guideClickRole);
        }
        if (Profile.guideHeroUpLv == HeroTutorial.OpenHero && passed == HeroTutorial.HeroStage)
        {
            guideClickRole.guideMessage = "瓦伦：该给琉瑟加练了。去找他。";
            if (roleId == FirstHero) Hint.Show(guideUpHero, () => Profile.guideHeroUpLv = HeroTutorial.Upgrade);
            else Hint.Show(guideClickRole);
        }
        // No hint if the skills are already trained as far as the player's level allows.
        if (Profile.guideSkill == SkillTutorial.OpenHero && passed == 3 && Profile.isRoleCanUpSkill(roleId))
        {
            Guide(guideUpHero, "瓦伦：升了阶，该练练招式了。", () => Profile.guideSkill = SkillTutorial.SelectSkill);
        }
    }

    private void GuideEntrances(int passed)
    {
        if (passed == 4 && Profile.guideSign == SignInTutorial.OpenHub && !Profile.isGetTodaySevenDayReward)
        {
            easyGuide.tf_guideTarget = obj_Sign.Transform;
            Guide(easyGuide, "瓦伦：到了领取福利奖励的时间，记得每天登陆都能领取奖励。", () => Profile.guideSign = SignInTutorial.OpenSevenDays);
        }
        if (passed == 5 && Profile.guideFirstPVP == RankedTutorial.Open && Profile.CheckAllRoleCount(1))
        {
            Guide(guidePvp, "瓦伦：竞技模式开启了，在竞技模式中我们将会与平行宇宙的卢玛隆们进行虚拟战斗，提升自己的战斗意识。",
                () => Profile.guideFirstPVP = RankedTutorial.Fight);
        }
        else if (Profile.guideFirstPVP > RankedTutorial.Open) Profile.guideFirstPVP = RankedTutorial.Done;
        if (Profile.SecondPvpIndex == 2 && Profile.guidePVP == RankedTeamTutorial.Open && Profile.CheckAllRoleCount(2))
        {
            Guide(guidePvp, "瓦伦：你有两位英雄了。去竞技场，一起上。", () => Profile.guidePVP = RankedTeamTutorial.Fight);
        }
        if (passed == 10 && Profile.guideMission == MissionTutorial.Open) Hint.Show(guideDayMisson, () => Profile.guideMission = MissionTutorial.OpenGoldRun);
        if (passed == 10 && Profile.guideMission == MissionTutorial.Return) Guide(guideDayMisson, "瓦伦：金币跑完了？来这儿领赏。");
    }

    private void GuideModes(int passed)
    {
        var level = PlayerExperience.Level;
        if (passed == ExpeditionPanel.GuidedStage && Profile.guideExpeditioniLevel == ModeTutorial.OpenModes)
        {
            Guide(guideStartGame, "瓦伦：维护宇宙和平是我们卢玛战士的职责，现在让一起前往超时空远征。", () => Profile.guideExpeditioniLevel = ModeTutorial.Choose);
        }
        if (passed == 11 && Profile.guideExpLevel == ModeTutorial.OpenModes) GuideToMode(() => Profile.guideExpLevel = ModeTutorial.Choose);
        if (passed == FeatureUnlocks.GenesFrom && Profile.guideGene == GeneTutorial.OpenHero)
        {
            Guide(guideUpHero, "瓦伦：你的基因醒了。进去看看。", () => Profile.guideGene = GeneTutorial.OpenGene);
        }
        if (passed == ElementTutorial.Stage && Profile.guideElement == ElementTutorial.OpenModes)
        {
            GuideToMode(() => Profile.guideElement = ElementTutorial.Choose);
        }
        // The tower also requires a player level.
        if (passed == 15 && Profile.guideEndless == ModeTutorial.OpenModes && ModeRules.Of(GameMode.无尽).Gate!.IsOpen())
        {
            GuideToMode(() => Profile.guideEndless = ModeTutorial.Choose);
        }
        if (passed == 17 && Profile.guideMatLevel == ModeTutorial.OpenModes) GuideToMode(() => Profile.guideMatLevel = ModeTutorial.Choose);
        if (level == 20 && Profile.guideRune == RuneTutorial.Open && mainEntrance.obj_runeBtn.ActiveInTree && Profile.GetUnusedRunes().Count > 0)
        {
            easyGuide.tf_guideTarget = mainEntrance.obj_runeBtn.Transform;
            Guide(easyGuide, NewPlace, () => Profile.guideRune = RuneTutorial.EquipBest);
        }
        if (Profile.savePassDiffChapterI == 2 && Profile.guideBossLevel == BossTutorial.OpenModes)
        {
            GuideToMode(() => Profile.guideBossLevel = BossTutorial.Choose);
        }
        if (level == 30 && Profile.guideUniverseLevel == ModeTutorial.OpenModes) GuideToMode(() => Profile.guideUniverseLevel = ModeTutorial.Choose);
    }

    /// <summary>Points at the button that leads to a mode that has just become available.</summary>
    private void GuideToMode(Action learnt) => Guide(guideStartGame, NewPlace, learnt);

    private static void Guide(GuideInfo step, string words, Action? learnt = null)
    {
        step.guideMessage = words;
        Hint.Show(step, learnt);
    }
}
