namespace Game.Screens;

/// <summary>The detail view of the codex: one large card, and a row with all cards of its element.</summary>
public sealed class DetailManualPanel : Component
{
    public Text txt_cardAttrType;
    public DetailManualCard card;
    public DetailManualCardType[] cardTypes = [];
    public CardDetailInfo detailInfo;
    public CardFace large;
    public Image img_ground;
    public Text txt_describe;
    /// <summary>Tells where a missing card can be got.</summary>
    public SceneObject btn_find;

    public int cardId { get; private set; }

    public void RefreshPanel(int cardId)
    {
        var element = CardSlotManager.ElementOf(cardId);
        if (Array.Find(cardTypes, type => type.cardAttrType == element) is not { } cardType) return;
        cardType.Open();
        RefreshCardDetailInfo(cardId);
        cardType.ScrollTo(cardId);
    }

    public void RefreshPanel(CardAndSlotAttr cardAttrType) => Array.Find(cardTypes, type => type.cardAttrType == cardAttrType)?.Open();

    public void RefreshCardDetailInfo(int cardId)
    {
        this.cardId = cardId;
        var isOwned = UDataSupport.Instance.GetItemCount(cardId) > 0;
        var star = ConfigData.Instance.cardConfigData[cardId][1].stars;
        large.StopAnimation();
        if (isOwned) large.ShowAnimated(cardId, star);
        else large.Show(cardId, star, isOwned: false);
        ImageUtil.SetSprite(img_ground, $"card_far_{cardId}");
        detailInfo.Refresh(cardId);
        txt_describe.text = UDataManager.GetValueById<UDataItem>(cardId)?.describe ?? "";
        btn_find.SetActive(!isOwned);
        foreach (var type in cardTypes) type.MarkSelected(cardId);
    }

    public void OnClickFind() => PushPanel.Show(cardId, null);

    public void OnClickToSimpleManualPanel()
    {
        Object.Hide();
        ManualPanel.Instance!.simplePanel.RefreshPanel();
    }

    protected override void OnEnabled()
    {
        foreach (var type in cardTypes) type.ShowProgress();
    }
}
