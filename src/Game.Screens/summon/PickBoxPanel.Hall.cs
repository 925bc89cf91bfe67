using System.Collections;

namespace Game.Screens;

/// <summary>The hall: what the player can draw now, with prices, chances and countdowns.</summary>
public sealed partial class PickBoxPanel
{
    public SummonGate premiumGate;
    /// <summary>Pictures of heroes, one of whom stands in the large door.</summary>
    public string[] guests = [];
    public Image img_guest;
    public PityLamps lamps;
    public SceneObject freeNormalBtn;
    public SceneObject normalBtn;
    public SceneObject freeSpeciualBtn;
    public SceneObject speciualBtn;
    /// <summary>The red points of the buttons that a ticket can pay for.</summary>
    public SceneObject obj_plainPoint;
    public SceneObject obj_premiumPoint;
    /// <summary>The button for ten draws. It is highlighted when there are enough tickets and no premium draw is free.</summary>
    public NextButton btn_ten;
    /// <summary>The normal version of that button.</summary>
    public SceneObject obj_tenPlain;
    public SceneObject obj_FreeTime;
    public Text txt_freeNormalDaoJiShi;
    public Text txt_freeSpeciualDaoJiShi;
    public Text txt_NumNomal;
    public Text txt_NumSpecial;
    public Text txt_NumTenSpecial;
    public Text txt_NomalDesc;
    public Text txt_SpecialDesc;
    public Text txt_FreeNomal;
    public Text txt_DecSpecial;
    public Text txt_NeedSpecial;
    /// <summary>The chances of each door.</summary>
    public SummonOdds normalInfoObj;
    public SummonOdds heighInfoObj;

    /// <summary>Premium draws for which no lamp was lit yet.</summary>
    private int unseenDraws;

    private int PlainDrawsLeft => chouJiangQuanMaxTimes - Profile.chouJiangQuanNormalNum;
    private int PremiumDrawsLeft => diamondMaxTimes - Profile.diamondSpeciualNum;
    private string PlainDrawsText => Language.Of("今日剩余{0}次普通抽卡", PlainDrawsLeft);
    private string PremiumDrawsText => Language.Of("今日剩余{0}次高级抽卡", PremiumDrawsLeft);
    private bool IsDiscounted => Store.GetItemCount(PremiumTicket) == 0 && Profile.zhekouSpeciualNum >= 1;

    public void OnClickNormalInfo() => normalInfoObj.Show(pools);
    public void OnClickHeighInfo() => heighInfoObj.Show(pools);
    public void OnCloseNormalInfoObj() => normalInfoObj.Object.Hide();
    public void OnCloseHeighInfoObj() => heighInfoObj.Object.Hide();

    /// <summary>Goes back from the drawn items to the hall.</summary>
    public void OnClickToHideCardPanel() => RefreshPanel(isAgain: false);

    /// <summary>Refreshes the screen. With <paramref name="isAgain"/> the ring stays visible, so that the player can draw again.</summary>
    public void RefreshPanel(bool isAgain)
    {
        isCanClick = true;
        SoundManager.self.LowerMusic(1);
        RefreshDraws();
        if (isAgain) return;
        ABPanelArray[1].Hide();
        ABPanelArray[0].Show();
        ShowRandomGuest();
        lamps.Show(SummonPools.baoDi3StarsTimes, unseenDraws);
        unseenDraws = 0;
        if (Profile.guidePickCard == FirstHeroTutorial.Summon) Hint.Show(guideGetLiuSe);
        if (Profile.guidePickCard == FirstHeroTutorial.LeaveHall) Hint.Show(guideExit, () => Profile.guidePickCard = FirstHeroTutorial.StartBattle);
    }

    private void RefreshDraws()
    {
        RefreshFreeNormal();
        RefreshFreeSpeciual();
        RefreshChouJiangQuan();
    }

    public void RefreshFreeNormal()
    {
        var isFree = Profile.IsFreeNormal;
        freeNormalBtn.SetActive(isFree);
        normalBtn.SetActive(!isFree);
        obj_FreeTime.SetActive(!isFree && Profile.FreeNomallNum > 0);
        StopRoutine(nameof(FreeNormalDaoJiShi));
        if (obj_FreeTime.ActiveSelf) StartRoutine(nameof(FreeNormalDaoJiShi), (int)Profile.TimeUntilFreeNormal.TotalSeconds);
    }

    public void RefreshFreeSpeciual()
    {
        var isFree = Profile.IsFreeSpeciual;
        freeSpeciualBtn.SetActive(isFree);
        speciualBtn.SetActive(!isFree);
        HighlightNext();
        txt_freeSpeciualDaoJiShi.Object.SetActive(!isFree);
        StopRoutine(nameof(FreeSpeciualDaoJiShi));
        if (!isFree) StartRoutine(nameof(FreeSpeciualDaoJiShi), (int)Profile.TimeUntilFreeSpeciual.TotalSeconds);
    }

    public void RefreshChouJiangQuan()
    {
        txt_NomalDesc.text = PlainDrawsText;
        txt_SpecialDesc.text = PremiumDrawsText;
        txt_FreeNomal.text = $"({Texts.Of(Profile.FreeNomallNum)}/{Texts.Of(Profile.FreeNomalMax)})";
        txt_NeedSpecial.text = Texts.Of(pools.DrawsUntilGuaranteedCard);
        NextButton.GreyOut(obj_simpleCardNomalAgainBtn, PlainDrawsLeft < 1);
        foreach (var button in (SceneObject[])[speciualBtn, obj_tenPlain, obj_simpleCardAgainBtn, obj_fiveCardAgainBtn])
        {
            NextButton.GreyOut(button, PremiumDrawsLeft < 1);
        }
        RefreshTickets();
    }

    private void ShowRandomGuest()
    {
        premiumGate.Close();
        premiumGate.Open();
        ImageUtil.SetSprite(img_guest, guests[Dice.Int(0, guests.Length)]);
        Tween.KillAll(img_guest);
        img_guest.color = img_guest.color.WithAlpha(0);
        Tween.Fade(img_guest, 1, 0.5f).Delayed(0.5f).Unscaled();
    }

    private void RefreshTickets()
    {
        var plain = Texts.Of(Store.GetItemCount(PlainTicket));
        var premium = Texts.Of(Store.GetItemCount(PremiumTicket));
        txt_NumNomal.text = txt_NumNomalAgain.text = plain + "/1";
        txt_NumSpecial.text = txt_NumSpecialAgain.text = premium + "/1";
        txt_NumTenSpecial.text = txt_NumTenSpecialAgain.text = $"{premium}/{Texts.Of(TicketsForTen)}";
        HighlightNext();
        txt_DecSpecial.text = IsDiscounted ? "6折召唤" : "高级召唤";
    }

    /// <summary>
    /// Marks the draws for which the player has a ticket, and highlights the best one that costs nothing else. A single premium ticket isn't
    /// highlighted, because it is worth more towards ten draws.
    /// </summary>
    private void HighlightNext()
    {
        var hasTen = Store.GetItemCount(PremiumTicket) >= TicketsForTen && PremiumDrawsLeft > 0;
        var hasPremium = Store.GetItemCount(PremiumTicket) > 0 && PremiumDrawsLeft > 0;
        var hasPlain = Store.GetItemCount(PlainTicket) > 0 && PlainDrawsLeft > 0;
        obj_premiumPoint.SetActive(hasPremium);
        obj_plainPoint.SetActive(hasPlain);
        btn_ten.Show(!Profile.IsFreeSpeciual && hasTen);
        var isPlainNext = !Profile.IsFreeSpeciual && !hasTen;
        freeNormalBtn.Get<NextButton>()!.Show(isPlainNext);
        NextButton.Highlight(normalBtn, isPlainNext && hasPlain, PlainDrawsLeft > 0 ? "button_blue" : "button_off");
    }

    private IEnumerator FreeNormalDaoJiShi(int seconds)
        => FreeDrawClock.CountDown(seconds, static () => Profile.TimeUntilFreeNormal, Texts.Clock, txt_freeNormalDaoJiShi, RefreshFreeNormal);

    private IEnumerator FreeSpeciualDaoJiShi(int seconds)
        => FreeDrawClock.CountDown(seconds, static () => Profile.TimeUntilFreeSpeciual, Texts.Clock, txt_freeSpeciualDaoJiShi, RefreshFreeSpeciual);
}
