namespace Game.Screens;

/// <summary>Shows the attributes of one card, or those of a kind of card at level 1.</summary>
public sealed class CardDetailInfo : Component
{
    /// <summary>One for each element.</summary>
    public SceneObject[] obj_cardAttr = [];
    public Text txt_cardName;
    public ShowAttr[] showAttrs = [];

    public void Refresh(int cardId, int index) => Refresh(cardId, index, UDataSupport.Instance.GetCardLevel(cardId, index));

    public void Refresh(int cardId) => Refresh(cardId, 1, 1);

    private void Refresh(int cardId, int index, int level)
    {
        var item = UDataManager.GetValueById<UDataItem>(cardId)!;
        var levelRows = ConfigData.Instance.cardConfigData[cardId];
        for (var i = 0; i < obj_cardAttr.Length; i++) obj_cardAttr[i].SetActive(i == item.cardType);
        txt_cardName.text = item.name;
        showAttrs.Show(DataManager.Instance.GetCardAttrLst(levelRows[level], index, levelRows[1]));
    }
}

public static class CardAttrRows
{
    /// <summary>Shows one row for each attribute and hides the rest.</summary>
    public static void Show(this ShowAttr[] rows, List<CardAttr> attrs)
    {
        rows.Show(attrs, static (row, attr) => row.Refresh(attr.attrEnum, (int)MathF.Round(attr.value), showJiaHao: false));
    }
}
