namespace Game.Screens;

/// <summary>The overview of the codex: all cards, grouped by element.</summary>
public sealed class SimpleManualPanel : Component
{
    private const float SecondsBetweenFans = 0.05f;

    public SimpleManualCardType[] cardsType = [];
    public SimpleManualCard simpleCard;
    public Text progress;
    public Image bar;
    /// <summary>The best card that the player owns.</summary>
    public CardFace best;

    private static DataManager Profile => DataManager.Instance;

    public void RefreshPanel()
    {
        Object.Show();
        var owned = Profile.GetCard();
        var cardTable = ConfigData.Instance.cardConfigData;
        progress.text = Language.Label(Language.Of("收集进度") + ":", $"{owned.Count}/{cardTable.Count}");
        bar.fillAmount = (float)owned.Count / cardTable.Count;
        var bestCardId = owned.Count > 0 ? owned.MaxBy(id => (cardTable[id][1].stars, id)) : (int)ItemIdEnum.CardStart;
        best.Show(bestCardId, cardTable[bestCardId][1].stars, owned.Count > 0);
        foreach (var type in cardsType) type.Init(simpleCard);
        SoundManager.Play("codex.fan");
        for (var i = 0; i < cardsType.Length; i++) cardsType[i].FanOut(i * SecondsBetweenFans);
    }

    public void OnClickToDetailManualPanel() => ShowDetail().RefreshPanel(CardAndSlotAttr.光);

    public void OnClickBest() => OpenCard(best.cardId);

    public void OpenCard(int cardId) => ShowDetail().RefreshPanel(cardId);

    private DetailManualPanel ShowDetail()
    {
        Object.Hide();
        var detail = ManualPanel.Instance!.detailPanel;
        detail.Object.Show();
        return detail;
    }
}
