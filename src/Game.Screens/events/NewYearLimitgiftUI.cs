namespace Game.Screens;

/// <summary>The night market: sells items for diamonds, each a limited number of times.</summary>
public sealed class NewYearLimitgiftUI : NewYearActivityUI
{
    private const string SoldOutLine = "换完了。我昨天就想告诉你";

    private static readonly string[] HostLines = ["算到了，你会换这个", "不用砍价，结局我看过了", "茶凉了，货还热"];

    public NewyearExchangeItem[] exchangeItems = [];
    public SceneObject desObj;
    public Text diamonCountText;
    public Text itemNameText;
    public Text txt_left;
    /// <summary>The remark of the market's host.</summary>
    public Text txt_host;

    public NewyearExchangeItem? selectItem { get; private set; }

    public override void Show()
    {
        base.Show();
        foreach (var row in exchangeItems) row.Init(OnSelect);
        selectItem = null;
        desObj.Hide();
        txt_host.text = HostLines[^1];
    }

    public void OnSelect(NewyearExchangeItem item)
    {
        selectItem = item;
        foreach (var row in exchangeItems) row.HideSelect();
        item.ShowSelect();
        desObj.Show();
        diamonCountText.text = Texts.Of(item.Price);
        itemNameText.text = UDataSupport.Instance.GetItemName(item.attr.itemId);
        txt_left.text = item.exchangeText.text;
        txt_host.text = item.CanGet() ? HostLines[Array.IndexOf(exchangeItems, item) % HostLines.Length] : SoldOutLine;
    }

    public void OnClickExchange() => selectItem?.OnClickExchange();
}
