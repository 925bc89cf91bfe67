using System.Numerics;

namespace Game.Screens;

/// <summary>The window in which three equal runes become one of the next level.</summary>
public sealed class CompoundPanel : Component
{
    public Text curRuneName;
    public Text nextRuneName;
    public Image curRuneImg;
    public Image nextRuneImg;
    /// <summary>The other two runes that are used up.</summary>
    public Image[] moreRunes = [];
    public Text curRuneNum;
    public Text txt_Describ;
    public Text txt_ComposeNum;
    /// <summary>What the rune adds now and at the next level.</summary>
    public Text txt_gain;
    public Image flash;

    public Rune? curRune { get; private set; }

    private RunePanle Page => GetInParents<RunePanle>(withHidden: true)!;

    public void Init(Rune rune)
    {
        curRune = rune;
        curRuneName.text = nextRuneName.text = rune.runeName;
        var icon = UDataManager.GetValueById<UDataItem>(rune.runeId)?.icon ?? "";
        foreach (var picture in (Image[])[curRuneImg, nextRuneImg, .. moreRunes]) ImageUtil.SetSprite(picture, icon);
        txt_Describ.text = Language.Of("3个{0}级{1}符文合成1个{2}级{1}符文", rune.level, RuneWords.ShortName(rune), rune.level + 1);
        txt_gain.text = $"{RuneWords.Attr(rune)} → <color=#54E08A>{RuneWords.Attr(new Rune(rune.runeId, rune.index + 1, runeSlot: -1))}</color>";
        flash.Object.Hide();
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        curRuneNum.text = "×" + Texts.Of(curRune!.num);
        txt_ComposeNum.text = Language.Of("可合成{0}个", curRune.num / RuneMaking.RunesPerUpgrade);
    }

    public void OnClickCompose()
    {
        if (!RuneMaking.Combine(curRune!, 1))
        {
            Tip.Show("符文数量不足");
            return;
        }
        Page.RefreshRuneStore();
        RefreshPanel();
        Flash();
        ReportResult(1);
    }

    public void OnClickAllCompose()
    {
        var count = curRune!.num / RuneMaking.RunesPerUpgrade;
        if (!RuneMaking.Combine(curRune, count)) return;
        Page.RefreshRuneStore();
        OnClosePanel();
        ReportResult(count);
    }

    public void OnClosePanel() => Object.Hide();

    private void ReportResult(int count)
    {
        SoundManager.Play("rune.merge");
        Tip.Show(Language.Of("获得{0}级{1}符文{2}个", curRune!.level + 1, RuneWords.ShortName(curRune), count), "");
    }

    private void Flash()
    {
        Tween.KillAll(flash.Transform);
        Tween.KillAll(flash);
        flash.Object.Show();
        flash.color = Color.White;
        flash.Transform.LocalScale = new Vector3(0.7f, 0.7f, 1);
        Tween.Scale(flash.Transform, new Vector3(1.2f, 1.2f, 1), 0.4f).Eased(Ease.OutCubic);
        Tween.Fade(flash, 0, 0.4f).OnDone(flash.Object.Hide);
    }
}
