using System.Collections;

namespace Game.Screens;

/// <summary>The breakthrough: cards of four or more stars stop at a certain level until the player pays to break through.</summary>
public sealed partial class CardUpgradePanel
{
    private const int MarkCount = 10;

    public SceneObject obj_gate;
    /// <summary>The locks on the food slots.</summary>
    public SceneObject obj_locks;
    public SceneObject obj_tuPoBtn;
    public Text txt_tuPoCost;
    /// <summary>The price in diamonds for each number of stars, starting with the lowest that needs a breakthrough.</summary>
    public int[] tuPoCostDiamond = [];
    public Text txt_gateLv;
    public Text txt_gateNext;
    public Text txt_gateWhen;
    public CardGain[] gateGains = [];

    private int GatePrice => tuPoCostDiamond[cardData.stars - CardGrowth.MinGatedStars];

    public void OnClickToTuPo()
    {
        if (!CardGrowth.NeedsBreakThrough(Card)) return;
        var price = GatePrice;
        if (!Store.UseItemCount(UConstants.DIAMOND_ID, price))
        {
            TopUp.For(UConstants.DIAMOND_ID, price, OnClickToTuPo);
            return;
        }
        Profile.SetCardBreakThrough(cardId, index);
        USDKUtils.ULogSender.send307ConsumeLog(UPayReason.升级物品, cardId, price, UConstants.DIAMOND_ID, Store.DiamondCount, level, PageId);
        RefreshUpLvPanel();
        Tip.Show("突破成功", "");
        ShowFigurePanel.ShowFightValue((int)Profile.CurPlayerId, prePower: 0);
        RestartRoutine(nameof(LightMarks));
    }

    /// <summary>Lights up the next ten levels one by one, then plays the sound of the breakthrough.</summary>
    public IEnumerator LightMarks()
    {
        var initialFill = img_marks.fillAmount;
        for (var i = 1; i <= MarkCount; i++)
        {
            SoundManager.Play("card.mark" + Texts.Of(i));
            img_marks.fillAmount = MathF.Min(1, initialFill + (float)i / TopLevel);
            yield return Wait.Seconds(0.1f);
        }
        yield return Wait.Seconds(0.3f);
        SoundManager.Play("card.break");
        upLvEffect.Show();
        yield return Wait.Seconds(EffectSeconds);
        upLvEffect.Hide();
        // The card may have risen meanwhile.
        img_marks.fillAmount = (float)level / TopLevel;
    }

    private void RefreshGate()
    {
        txt_tuPoCost.text = Texts.Of(GatePrice);
        NextButton.Highlight(obj_tuPoBtn, Store.DiamondCount >= GatePrice);
        txt_gateLv.text = Texts.Of(level);
        txt_gateNext.text = Texts.Of(TopLevel);
        txt_gateWhen.text = Language.Of("升到{0}级时", TopLevel);
        ShowGains(gateGains, level, TopLevel);
    }
}
