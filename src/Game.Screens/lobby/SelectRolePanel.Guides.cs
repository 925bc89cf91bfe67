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
        [nameof(GetNewPanel), nameof(PushPanel), nameof(PushShowGetPanel), nameof(PushCurrencyConfirmPanel), nameof(GiftPanel), nameof(RolePieceGiftPanel)];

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
        if (Profile.guidePickCard == 0) Hint.Show(guidePickCard);
        // The player may have left the summoning hall without its last hint, but has the hero's pieces all the same.
        if (Profile.guidePickCard == 1) Profile.guidePickCard = 2;
        if (Profile.guidePickCard == 2)
        {
            if (IsOwned(FirstHero) && roleId == FirstHero)
            {
                guideStartGame.guideMessage = "瓦伦：现在让我们继续战斗";
                Hint.Show(guideStartGame, () => Profile.guidePickCard = 3);
            }
            else Hint.Show(guideClickRole);
        }
        if (Profile.guideHeroUpLv == 0 && passed == 2)
        {
            guideClickRole.guideMessage = "瓦伦：该给琉瑟加练了。去找他。";
            if (roleId == FirstHero) Hint.Show(guideUpHero, () => Profile.guideHeroUpLv = 1);
            else Hint.Show(guideClickRole);
        }
        // No hint if the skills are already trained as far as the player's level allows.
        if (Profile.guideSkill == 0 && passed == 3 && Profile.isRoleCanUpSkill(roleId))
        {
            guideUpHero.guideMessage = "瓦伦：升了阶，该练练招式了。";
            Hint.Show(guideUpHero, () => Profile.guideSkill = 1);
        }
    }

    private void GuideEntrances(int passed)
    {
        if (passed == 4 && Profile.guideSign == 0 && !Profile.isGetTodaySevenDayReward)
        {
            easyGuide.tf_guideTarget = obj_Sign.Transform;
            easyGuide.guideMessage = "瓦伦：到了领取福利奖励的时间，记得每天登陆都能领取奖励。";
            Hint.Show(easyGuide, () => Profile.guideSign = 1);
        }
        if (passed == 5 && Profile.guideFirstPVP == 0 && Profile.CheckAllRoleCount(1))
        {
            guidePvp.guideMessage = "瓦伦：竞技模式开启了，在竞技模式中我们将会与平行宇宙的卢玛隆们进行虚拟战斗，提升自己的战斗意识。";
            Hint.Show(guidePvp, () => Profile.guideFirstPVP = 2);
        }
        else if (Profile.guideFirstPVP >= 1) Profile.guideFirstPVP = 4;
        if (Profile.SecondPvpIndex == 2 && Profile.guidePVP == 0 && Profile.CheckAllRoleCount(2))
        {
            guidePvp.guideMessage = "瓦伦：你有两位英雄了。去竞技场，一起上。";
            Hint.Show(guidePvp, () => Profile.guidePVP = 2);
        }
        if (passed == 10 && Profile.guideMission == 0) Hint.Show(guideDayMisson, () => Profile.guideMission = 1);
        if (passed == 10 && Profile.guideMission == 3)
        {
            guideDayMisson.guideMessage = "瓦伦：金币跑完了？来这儿领赏。";
            Hint.Show(guideDayMisson);
        }
    }

    private void GuideModes(int passed)
    {
        var level = PlayerExperience.Level;
        if (passed == 9 && Profile.guideExpeditioniLevel == 0)
        {
            GuideTo(() => Profile.guideExpeditioniLevel = 1, "瓦伦：维护宇宙和平是我们卢玛战士的职责，现在让一起前往超时空远征。");
        }
        if (passed == 11 && Profile.guideExpLevel == 0) GuideTo(() => Profile.guideExpLevel = 1);
        if (passed == 13 && Profile.guideGene == 0)
        {
            guideUpHero.guideMessage = "瓦伦：你的基因醒了。进去看看。";
            Hint.Show(guideUpHero, () => Profile.guideGene = 1);
        }
        if (passed == 14 && Profile.guideElement == 0) GuideTo(() => Profile.guideElement = 1);
        // The tower also requires a player level.
        if (passed == 15 && Profile.guideEndless == 0 && ModeRules.Of(GameMode.无尽).Gate!.IsOpen()) GuideTo(() => Profile.guideEndless = 1);
        if (passed == 17 && Profile.guideMatLevel == 0) GuideTo(() => Profile.guideMatLevel = 1);
        if (level == 20 && Profile.guideRune == 0 && mainEntrance.obj_runeBtn.ActiveInTree && Profile.GetUnusedRunes().Count > 0)
        {
            easyGuide.tf_guideTarget = mainEntrance.obj_runeBtn.Transform;
            easyGuide.guideMessage = NewPlace;
            Hint.Show(easyGuide, () => Profile.guideRune = 1);
        }
        if (Profile.savePassDiffChapterI == 2 && Profile.guideBossLevel == 0)
        {
            GuideTo(() => Profile.guideBossLevel = 1);
        }
        if (level == 30 && Profile.guideUniverseLevel == 0) GuideTo(() => Profile.guideUniverseLevel = 1);
    }

    /// <summary>Points at the button that leads to a mode that has just become available.</summary>
    private void GuideTo(Action learnt, string words = NewPlace)
    {
        guideStartGame.guideMessage = words;
        Hint.Show(guideStartGame, learnt);
    }
}
