using System.Collections;

namespace Game.Screens;

/// <summary>The news line: a card that the player has drawn, or a random story about a card.</summary>
public sealed partial class SelectRolePanel
{
    private const int FirstFiveStar = (int)ItemIdEnum.五星卡牌开始;
    private const int LastFiveStar = (int)ItemIdEnum.五星卡牌结束;
    private static readonly string[] CitizenNews = ["给孩子讲了", "昨晚梦见了", "哼了一整天", "在墙上画了"];

    public SceneObject cardTip;
    public TweenComponent cardTipInfo;
    public Text txt_who;
    public Text txt_playerNumber;
    public Text txt_did;
    public Text showCardInfo;

    /// <summary>Shows a five-star card that the player has drawn, once.</summary>
    public void RoleCard()
    {
        if (Profile.TipCard is < FirstFiveStar or > LastFiveStar) return;
        ShowNews("玩家", USDKUtils.UUser.UID, Profile.TipCard, "抽到了");
        Profile.TipCard = 0;
    }

    /// <summary>Shows a random story about an invented citizen.</summary>
    public void Reshuffle()
    {
        var citizenNumber = Texts.Of(Dice.Int(100000000, 999999999));
        var card = Dice.Int(FirstFiveStar, LastFiveStar);
        ShowNews("市民", citizenNumber, card, CitizenNews[Dice.Int(0, CitizenNews.Length)]);
    }

    private void RefreshNews()
    {
        var remainingSeconds = Profile.TipCount * 60 - Time.Clock.Now.Since(Profile.lastTipTime).TotalSeconds;
        RestartRoutine(nameof(TipTime), (int)Math.Max(remainingSeconds, 0));
        RoleCard();
    }

    private IEnumerator TipTime(int seconds)
    {
        for (; seconds > 0; seconds--) yield return Wait.Seconds(1);
        Reshuffle();
        Profile.lastTipTime = Time.Clock.Now;
        Profile.TipCount = Dice.Int(5, 11);
    }

    private void ShowNews(string subject, string number, int card, string action)
    {
        txt_who.text = subject;
        txt_playerNumber.text = number;
        txt_did.text = action;
        showCardInfo.text = Store.GetItemName(card);
        cardTip.Show();
        cardTipInfo.Restart();
    }
}
