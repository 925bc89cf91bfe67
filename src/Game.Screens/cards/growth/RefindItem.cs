using System.Numerics;

namespace Game.Screens;

/// <summary>An attribute that can be refined: a scale of five colors, with marks for the present bonus and for the new one.</summary>
public sealed class RefindItem : Component
{
    private const string lockSpriteName = "UI_cardRefind_zs3";
    private const string unLockSpriteName = "UI_cardRefind_zs2";
    private const float DimAlpha = 0.25f;

    public Image icon;
    public Image img_preKuang;
    public Image img_attr;
    public Text txt_attr;
    public Text txt_preAttr;
    public SceneObject obj_jianTou;
    public SceneObject obj_up;
    public SceneObject obj_down;
    public SceneObject obj_nextKuang;
    public Text txt_nextAttr;
    public SceneObject obj_locked;
    /// <summary>The colors of the scale, from white to orange.</summary>
    public Image[] way = [];
    public UIRect mark;
    public UIRect nextMark;

    public bool isLock { get; private set; }
    public CardAttrColor cardAttrColor { get; private set; }
    public CardAttrColor drawnColor { get; private set; }
    public CardAttr cardAttr { get; private set; }
    public CardAttr cardStartAttr { get; private set; }
    public float curAddPercent { get; private set; }

    private CardUpgradePanel Panel => GetInParents<CardUpgradePanel>(withHidden: true)!;

    public static Color GetTextColor(CardAttrColor color) => color == CardAttrColor.无 ? Color.White : Palette.OfStars((int)color);

    public static string NameOf(CardAttrColor color) => color switch
    {
        CardAttrColor.绿 => "绿色",
        CardAttrColor.蓝 => "蓝色",
        CardAttrColor.紫 => "紫色",
        CardAttrColor.橙 => "橙色",
        _ => "白色",
    };

    public void Refresh(CardAttr cardAttr, CardAttr startAttr)
    {
        this.cardAttr = cardAttr;
        cardStartAttr = startAttr;
        isLock = false;
        curAddPercent = RefiningRanges.BonusOf(Panel.cardId, Panel.index, cardAttr.attrEnum);
        drawnColor = cardAttrColor = Panel.GetAttrColor(curAddPercent);
        ImageUtil.SetSprite(img_attr, DataManager.Instance.GetCardAttrSprite(cardAttr.attrEnum));
        txt_attr.text = cardAttr.attrEnum.ToString();
        txt_preAttr.text = "+" + Texts.Of((int)MathF.Round(cardAttr.value));
        txt_preAttr.color = GetTextColor(cardAttrColor);
        foreach (var part in (SceneObject[])[obj_jianTou, obj_up, obj_down, obj_nextKuang, nextMark.Object]) part.Hide();
        PositionMark(mark, curAddPercent);
        RefreshSuo();
        HighlightScale();
    }

    public void RefreshSuo()
    {
        img_preKuang.Object.SetActive(!isLock);
        obj_locked.SetActive(isLock);
        ImageUtil.SetSprite(icon, isLock ? lockSpriteName : unLockSpriteName);
    }

    /// <summary>Shows the new value and returns the bonus to save. If the rounded value stays the same, so does the bonus.</summary>
    public float RefreshAfterRefind(float addPercent)
    {
        if (isLock) return curAddPercent;
        var currentValue = MathF.Round(cardAttr.value);
        var nextValue = MathF.Round(cardAttr.value + cardStartAttr.value * (addPercent - curAddPercent));
        var keptBonus = nextValue == currentValue ? curAddPercent : addPercent;
        drawnColor = Panel.GetAttrColor(keptBonus);
        obj_jianTou.Show();
        obj_nextKuang.Show();
        obj_up.SetActive(nextValue > currentValue);
        obj_down.SetActive(nextValue < currentValue);
        txt_nextAttr.text = "+" + Texts.Of((int)nextValue);
        txt_nextAttr.color = GetTextColor(drawnColor);
        nextMark.Object.Show();
        PositionMark(nextMark, keptBonus);
        HighlightScale();
        Tween.KillAll(txt_nextAttr.Transform);
        txt_nextAttr.Transform.LocalScale = new Vector3(1.5f, 1.5f, 1);
        Tween.Scale(txt_nextAttr.Transform, 1, 0.25f).Eased(Ease.OutBack).Unscaled();
        return keptBonus;
    }

    public void OnClickToLockOrUnLock()
    {
        if (!Panel.CanLock(this)) return;
        SoundManager.Play("selectSound");
        isLock = !isLock;
        RefreshSuo();
        Panel.ChangePrice(isLock);
    }

    private void HighlightScale()
    {
        for (var i = 0; i < way.Length; i++)
        {
            var isLit = i + 1 == (int)cardAttrColor || i + 1 == (int)drawnColor;
            way[i].color = GetTextColor((CardAttrColor)(i + 1)).WithAlpha(isLit ? 1 : DimAlpha);
        }
    }

    private void PositionMark(UIRect mark, float bonus)
    {
        var first = way[0].Rect!;
        var last = way[^1].Rect!;
        var left = first.AnchoredPosition.X;
        var right = last.AnchoredPosition.X + last.Width;
        mark.AnchoredPosition = mark.AnchoredPosition with { X = float.Lerp(left, right, Panel.Ranges.Normalize(bonus)) };
    }
}
