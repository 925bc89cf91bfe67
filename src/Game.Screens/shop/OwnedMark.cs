namespace Game.Screens;

/// <summary>A mark on an item for sale. It shows whether the player already has the hero or card, or how many of the hero's pieces.</summary>
public sealed class OwnedMark : Component
{
    private static readonly Color PiecesColor = new(1, 0.9f, 0.66f);

    public Text words;
    public SceneObject tick;

    private static UDataSupport Store => UDataSupport.Instance;

    public void Show(int itemId)
    {
        var isOwned = IsOwned(itemId, out var pieces);
        tick.SetActive(isOwned);
        words.text = isOwned ? "已经有了" : pieces;
        words.color = isOwned ? Palette.Green : PiecesColor;
        Object.SetActive(isOwned || pieces != "");
    }

    /// <summary>Whether the player has the hero or card. For pieces, also returns how many of the required ones.</summary>
    private static bool IsOwned(int itemId, out string pieces)
    {
        var (hero, requiredPieces) = HeroPrice.OfPiece(itemId);
        pieces = requiredPieces == 0 ? "" : $"{Texts.Of(Store.GetItemCount(itemId))}/{Texts.Of(requiredPieces)}";
        if (hero == 0) hero = itemId;
        return Store.GetItemCount(hero) > 0 && (ItemRange.IsCard(hero) || DataManager.Instance.PlayerIds.Contains(hero));
    }
}
