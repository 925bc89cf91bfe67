namespace Game.Screens;

/// <summary>Tells at a thing for sale what the player has of it already: the hero himself, so many of his pieces, the card.</summary>
public sealed class OwnedMark : Component
{
    private static readonly Color Pieces = new(1, 0.9f, 0.66f);

    public Text words;
    public SceneObject tick;

    private static UDataSupport Store => UDataSupport.Instance;

    public void Show(int itemId)
    {
        var isOwned = IsOwned(itemId, out var pieces);
        tick.SetActive(isOwned);
        (words.text, words.color) = isOwned ? ("已经有了", Palette.Green) : (pieces, Pieces);
        Object.SetActive(isOwned || pieces != "");
    }

    private static bool IsOwned(int itemId, out string pieces)
    {
        var (hero, need) = HeroPrice.OfPiece(itemId);
        pieces = need == 0 ? "" : $"{Texts.Of(Store.GetItemCount(itemId))}/{Texts.Of(need)}";
        if (hero == 0) hero = itemId;
        return Store.GetItemCount(hero) > 0 && (ItemRange.IsCard(hero) || DataManager.Instance.PlayerIds.Contains(hero));
    }
}
