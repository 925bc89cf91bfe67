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

    public void ShowItem(Summoned won)
    {
        var row = UDataManager.GetValueById<UDataItem>(won.Item);
        var title = ItemRange.IsCard(won.Item) ? Language.Of("{0}星卡牌", row?.stars ?? 1) : "x" + Texts.Of(won.Count);
        // Show the progress towards a hero whose pieces aren't complete yet.
        var (hero, needed) = HeroPrice.OfPiece(won.Item);
        var gathered = Store.GetItemCount(won.Item);
        if (hero > 0 && Store.GetItemCount(hero) == 0 && gathered < needed) title += $"   {Texts.Of(gathered)}/{Texts.Of(needed)}";
        Show(won.Item, title, row?.describe ?? "");
        obj_new.Hide();
        obj_pieces.Hide();
    }

    public void ShowHero(Summoned won, HeroGreeting? greeting)
    {
        Show(won.Hero, greeting?.title ?? "", greeting?.words ?? "");
        obj_new.SetActive(won.Item == won.Hero);
        obj_pieces.SetActive(won.Item != won.Hero);
        if (won.Item == won.Hero) return;
        pieces.Init(won.Item, won.Count, "", RewardItem.UsualSize, true);
        txt_pieces.text = $"{Store.GetItemName(won.Item)} x{Texts.Of(won.Count)}";
    }

    private void Show(int item, string title, string words)
    {
        Object.Show();
        txt_name.text = Store.GetItemName(item);
        txt_title.text = title;
        txt_words.text = words;
        Get<TweenComponent>()!.Restart();
    }
}
