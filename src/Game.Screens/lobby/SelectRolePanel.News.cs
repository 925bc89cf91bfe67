using System.Collections;

namespace Game;

/// <summary>The line of news: a card that somebody drew.</summary>
public sealed partial class SelectRolePanel
{
    private const int FirstOwnCard = 162;
    private const int LastOwnCard = 172;

    public SceneObject cardTip;
    public TweenComponent cardTipInfo;
    public Text txt_playerNumber;
    public Text showCardInfo;

    /// <summary>The player's own draw is news once.</summary>
    public void RoleCard()
    {
        if (Profile.TipCard is < FirstOwnCard or > LastOwnCard) return;
        ShowNews(USDKUtils.UUser.UID, Profile.TipCard);
        Profile.TipCard = 0;
    }

    public void Reshuffle() => ShowNews(Texts.Of(Dice.Int(100000000, 999999999)), Dice.Int(FirstOwnCard, LastOwnCard));

    private void RefreshNews()
    {
        var left = Profile.TipCount * 60 - (Time.Clock.Now - Profile.lastTipTime).TotalSeconds;
        StopRoutine(nameof(TipTime));
        StartRoutine(nameof(TipTime), (int)Math.Max(left, 0));
        RoleCard();
    }

    private IEnumerator TipTime(int seconds)
    {
        for (; seconds > 0; seconds--) yield return Wait.Seconds(1);
        Reshuffle();
        Profile.lastTipTime = Time.Clock.Now;
        Profile.TipCount = Dice.Int(5, 11);
    }

    private void ShowNews(string player, int card)
    {
        txt_playerNumber.text = player;
        showCardInfo.text = Store.GetItemName(card);
        cardTip.Show();
        cardTipInfo.Restart();
    }
}
