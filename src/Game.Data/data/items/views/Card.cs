namespace Game.Data;

/// <summary>An owned card. <paramref name="cardPos"/> is its slot in the deck, or -1 if it isn't equipped.</summary>
public sealed class Card(int cardId, int index, int cardPos) : IHeroGear
{
    public int cardId = cardId;
    public int index = index;
    public int cardPos = cardPos;

    /// <summary>Caches the level, which long lists read very often, until anything is saved.</summary>
    private (int Change, int Level) cachedLevel = (-1, 0);

    public int level
    {
        get
        {
            if (cachedLevel.Change != Preferences.ChangeCount)
            {
                cachedLevel = (Preferences.ChangeCount, UDataSupport.Instance.GetCardLevel(cardId, index));
            }
            return cachedLevel.Level;
        }
    }

    public int cardExp => UDataSupport.Instance.GetCardExp(cardId, index);
    public int skillIndex => UDataSupport.Instance.GetCardSkillIndex(cardId, index);

    /// <summary>The grade; experience books have a fixed one.</summary>
    public int star => (ItemIdEnum)cardId switch
    {
        ItemIdEnum.小经验书 => 1,
        ItemIdEnum.中经验书 => 2,
        ItemIdEnum.大经验书 => 3,
        _ => ConfigData.Instance.cardConfigData[cardId][level].stars,
    };

    /// <summary>Whether both are the same owned card. Every list has objects of its own.</summary>
    public bool IsSame(Card? other) => cardId == other?.cardId && index == other.index;

    int IHeroGear.ItemId => cardId;
    int IHeroGear.Index => index;
    int IHeroGear.Slot { get => cardPos; set => cardPos = value; }
}

public sealed class CardPiece(int cardPieceId)
{
    public int cardPieceId = cardPieceId;

    public int star => ConfigData.Instance.cardConfigData[ItemRange.CardOfPiece(cardPieceId)][1].stars;

    public bool isCanCompose
        => UDataSupport.Instance.GetItemCount(cardPieceId) >= (UDataManager.GetValueById<UDataItem>(cardPieceId)?.pieceCompose ?? int.MaxValue);
}
