namespace Game.Screens;

/// <summary>Levelling a card up: at once, or on the upgrade screen.</summary>
public sealed partial class CardItem
{
    /// <summary>Indexed by the number of different books that are used.</summary>
    private static readonly string[] Questions =
        ["wu", "是否花费{0}张{1}升级卡牌？", "是否花费{0}张{1}和{2}张{3}升级卡牌？", "是否花费{0}张{1}、{2}张{3}和{4}张{5}升级卡牌？"];

    public void OnClickUpgrade()
    {
        UPanelManager.Instance!.HideFullScreens();
        CardUpgradePanel.Show(cardId, CopyIndex);
    }

    /// <summary>Uses the books for the next level once the player has confirmed. Where that isn't possible, opens the upgrade screen.</summary>
    public void CheckNeedCard()
    {
        var card = Card;
        if (card.level >= CardGrowth.MaxLevel(cardId) || CardGrowth.NeedsBreakThrough(card) || !Profile.HasExpCard()
            || CardGrowth.BooksForNextLevel(card) is not { } books)
        {
            OnClickUpgrade();
            return;
        }
        Profile.upgradeCard = card;
        PushPanel.Ask(CheckUseCard(books), () => ExperienceBooks.Use(card, books));
    }

    private static string CheckUseCard(List<Card> books)
    {
        var kinds = books.GroupBy(static book => book.cardId).OrderBy(static kind => kind.Key).ToList();
        return Language.Of(Questions[kinds.Count],
            [.. kinds.SelectMany(static kind => (object[])[kind.Count(), UDataSupport.Instance.GetItemName(kind.Key)])]);
    }
}
