using System.Collections;

namespace Game.Screens;

/// <summary>
/// Selects the hint that is due in the lobby. Each condition stands for one stage of the game. If several hold, the last hint is shown; the
/// others come back as long as their conditions hold.
/// </summary>
public sealed partial class SelectRolePanel
{
    private const int FirstHero = (int)ItemIdEnum.斐恩琉瑟;
    internal const string NewPlaceMessage = "瓦伦：新地方开门了。走，去看看。";
    private static readonly string[] PopUpNames =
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
    internal bool IsCovered => UPanelManager.Instance!.TopFullScreen("") is { } topScreen && topScreen != this;

    /// <summary>
    /// Whether the player is looking at new rewards, an offer or the player's card, answering a question, or typing a name. Hints and offers
    /// wait until that is done.
    /// </summary>
    internal bool IsPlayerBusy => Array.Exists(PopUpNames, IsShown) || creatNamePanel.Object.ActiveSelf || roleInfoPanel.Object.ActiveSelf;

    private IEnumerator CheckNewGuide()
    {
        do yield return Wait.FrameEnd;
        while (IsPlayerBusy);
        if (IsCovered) yield break;
        var passedStage = Profile.savePassChapterI;
        GuideFirstHero(passedStage);
        GuideEntrances(passedStage);
        GuideModes(passedStage);
        StartOffers();
    }

    private void GuideFirstHero(int passedStage)
    {
        if (Profile.guidePickCard == FirstHeroTutorial.Summon) Hint.Show(guidePickCard);
        // The player may have left the summoning hall without its last hint, but has the hero's pieces all the same.
        if (Profile.guidePickCard == FirstHeroTutorial.LeaveHall) Profile.guidePickCard = FirstHeroTutorial.StartBattle;
        if (Profile.guidePickCard == FirstHeroTutorial.StartBattle)
        {
            if (IsOwned(FirstHero) && roleId == FirstHero)
            {
                ShowHint(guideStartGame, "瓦伦：现在让我们继续战斗", () => Profile.guidePickCard = FirstHeroTutorial.Done);
            }
            else
            {
                Hint.Show(guideClickRole);
            }
        }
        if (Profile.guideHeroUpLv == HeroTutorial.OpenHero && passedStage == HeroTutorial.HeroStage)
        {
            guideClickRole.guideMessage = "瓦伦：该给琉瑟加练了。去找他。";
            if (roleId == FirstHero) Hint.Show(guideUpHero, () => Profile.guideHeroUpLv = HeroTutorial.Upgrade);
            else Hint.Show(guideClickRole);
        }
        // No hint if the skills are already trained as far as the player's level allows.
        if (Profile.guideSkill == SkillTutorial.OpenHero && passedStage == 3 && Profile.isRoleCanUpSkill(roleId))
        {
            ShowHint(guideUpHero, "瓦伦：升了阶，该练练招式了。", () => Profile.guideSkill = SkillTutorial.SelectSkill);
        }
    }

    private void GuideEntrances(int passedStage)
    {
        if (passedStage == 4 && Profile.guideSign == SignInTutorial.OpenHub && !Profile.isGetTodaySevenDayReward)
        {
            easyGuide.tf_guideTarget = obj_Sign.Transform;
            ShowHint(easyGuide, "瓦伦：到了领取福利奖励的时间，记得每天登陆都能领取奖励。", () => Profile.guideSign = SignInTutorial.OpenSevenDays);
        }
        if (passedStage == 5 && Profile.guideFirstPVP == RankedTutorial.Open && Profile.CheckAllRoleCount(1))
        {
            ShowHint(guidePvp, "瓦伦：竞技模式开启了，在竞技模式中我们将会与平行宇宙的卢玛隆们进行虚拟战斗，提升自己的战斗意识。",
                () => Profile.guideFirstPVP = RankedTutorial.Fight);
        }
        else if (Profile.guideFirstPVP > RankedTutorial.Open)
        {
            Profile.guideFirstPVP = RankedTutorial.Done;
        }
        if (Profile.SecondPvpIndex == 2 && Profile.guidePVP == RankedTeamTutorial.Open && Profile.CheckAllRoleCount(2))
        {
            ShowHint(guidePvp, "瓦伦：你有两位英雄了。去竞技场，一起上。", () => Profile.guidePVP = RankedTeamTutorial.Fight);
        }
        if (passedStage == 10 && Profile.guideMission == MissionTutorial.Open)
        {
            Hint.Show(guideDayMisson, () => Profile.guideMission = MissionTutorial.OpenGoldRun);
        }
        if (passedStage == 10 && Profile.guideMission == MissionTutorial.Return) ShowHint(guideDayMisson, "瓦伦：金币跑完了？来这儿领赏。");
    }

    private void GuideModes(int passedStage)
    {
        var playerLevel = PlayerExperience.Level;
        if (passedStage == ExpeditionPanel.GuidedStage && Profile.guideExpeditioniLevel == ModeTutorial.OpenModes)
        {
            ShowHint(guideStartGame, "瓦伦：维护宇宙和平是我们卢玛战士的职责，现在让一起前往超时空远征。", () => Profile.guideExpeditioniLevel = ModeTutorial.Choose);
        }
        if (passedStage == 11 && Profile.guideExpLevel == ModeTutorial.OpenModes) GuideToMode(() => Profile.guideExpLevel = ModeTutorial.Choose);
        if (passedStage == FeatureUnlocks.GenesStage && Profile.guideGene == GeneTutorial.OpenHero)
        {
            ShowHint(guideUpHero, "瓦伦：你的基因醒了。进去看看。", () => Profile.guideGene = GeneTutorial.OpenGene);
        }
        if (passedStage == ElementTutorial.Stage && Profile.guideElement == ElementTutorial.OpenModes)
        {
            GuideToMode(() => Profile.guideElement = ElementTutorial.Choose);
        }
        // The tower also requires a player level.
        if (passedStage == 15 && Profile.guideEndless == ModeTutorial.OpenModes && ModeRules.Of(GameMode.无尽).Gate!.IsOpen())
        {
            GuideToMode(() => Profile.guideEndless = ModeTutorial.Choose);
        }
        if (passedStage == 17 && Profile.guideMatLevel == ModeTutorial.OpenModes) GuideToMode(() => Profile.guideMatLevel = ModeTutorial.Choose);
        if (playerLevel == 20 && Profile.guideRune == RuneTutorial.Open
            && mainEntrance.obj_runeBtn.ActiveInTree && Profile.GetUnusedRunes().Count > 0)
        {
            easyGuide.tf_guideTarget = mainEntrance.obj_runeBtn.Transform;
            ShowHint(easyGuide, NewPlaceMessage, () => Profile.guideRune = RuneTutorial.EquipBest);
        }
        if (Profile.savePassDiffChapterI == 2 && Profile.guideBossLevel == BossTutorial.OpenModes)
        {
            GuideToMode(() => Profile.guideBossLevel = BossTutorial.Choose);
        }
        if (playerLevel == 30 && Profile.guideUniverseLevel == ModeTutorial.OpenModes)
        {
            GuideToMode(() => Profile.guideUniverseLevel = ModeTutorial.Choose);
        }
    }

    /// <summary>Points at the button that leads to a mode that has just become available.</summary>
    private void GuideToMode(Action onLearned) => ShowHint(guideStartGame, NewPlaceMessage, onLearned);

    private static void ShowHint(GuideInfo step, string message, Action? onLearned = null)
    {
        step.guideMessage = message;
        Hint.Show(step, onLearned);
    }
}
