namespace Game.Screens;

/// <summary>The texts about a rare find while it is shown: its name, title and description.</summary>
public sealed class SummonedInfo : Component
{
    public Text txt_name;
    public Text txt_title;
    public Text txt_words;
    /// <summary>Shown for a hero that the player didn't own yet.</summary>
    public SceneObject obj_new;
    /// <summary>Shown for a hero that the player already owned, with the pieces that are given instead.</summary>
    public SceneObject obj_pieces;
    public RewardItem pieces;
    public Text txt_pieces;

    private static UDataSupport Store => UDataSupport.Instance;

    public void ShowItem(Summoned result)
    {
        var row = UDataManager.GetValueById<UDataItem>(result.Item);
        var title = ItemRange.IsCard(result.Item) ? Language.Of("{0}星卡牌", row?.stars ?? 1) : "x" + Texts.Of(result.Count);
        // Show the progress towards a hero whose pieces aren't complete yet.
        var (hero, requiredPieces) = HeroPrice.OfPiece(result.Item);
        var ownedPieces = Store.GetItemCount(result.Item);
        if (hero > 0 && Store.GetItemCount(hero) == 0 && ownedPieces < requiredPieces)
        {
            title += $"   {Texts.Of(ownedPieces)}/{Texts.Of(requiredPieces)}";
        }
        Show(result.Item, title, row?.describe ?? "");
        obj_new.Hide();
        obj_pieces.Hide();
    }

    public void ShowHero(Summoned result, HeroGreeting? greeting)
    {
        Show(result.Hero, greeting?.title ?? "", greeting?.words ?? "");
        obj_new.SetActive(result.Item == result.Hero);
        obj_pieces.SetActive(result.Item != result.Hero);
        if (result.Item == result.Hero) return;
        pieces.Show(result.Item, result.Count);
        txt_pieces.text = $"{Store.GetItemName(result.Item)} x{Texts.Of(result.Count)}";
    }

    private void Show(int item, string title, string description)
    {
        Object.Show();
        txt_name.text = Store.GetItemName(item);
        txt_title.text = title;
        txt_words.text = description;
        Get<TweenComponent>()!.Restart();
    }
}
