namespace Game.Screens;

using static ItemIdEnum;

/// <summary>Opens the window for combining metals when a metal is clicked.</summary>
public sealed partial class ShowItemIconAndNum
{
    private static UDataSupport Store => UDataSupport.Instance;
    private static DevicesPanelNew Workshop => DevicesPanelNew.Instance!;

    /// <summary>Opens the window for the clicked metal. Iron can't be made: if there is too little, its sources are shown instead.</summary>
    public void OnClickItem()
    {
        if (itemID == (int)精铁石 && !IsEnough)
        {
            Workshop.HeChengPanel.Hide();
            PushPanel.Show(itemID, null);
            return;
        }
        var metalId = itemID is (int)精铁石 or (int)燃钢 ? itemID : (int)金刚石;
        OpenWindow(metalId - (int)精铁石);
        if (metalId != (int)精铁石)
        {
            ShowRecipe(metalId);
            return;
        }
        Workshop.composePanel.NotMax.Hide();
        Workshop.composePanel.Max.Show();
        Workshop.composePanel.Num4.text = CountText(精铁石);
    }

    /// <summary>Opens the window for a metal that is to be made, and highlights the tab of its material.</summary>
    public static void ShowHeChengPanel(int i)
    {
        if (i is not ((int)燃钢 or (int)金刚石)) return;
        OpenWindow(i - (int)燃钢);
        ShowRecipe(i);
    }

    private static void OpenWindow(int tab)
    {
        Workshop.HeChengPanel.Show();
        var window = Workshop.composePanel;
        window.Max.Hide();
        window.NotMax.Show();
        window.HideAllComposePanelKuang();
        window.Items[tab].obj_kuang!.Show();
        window.Num1.text = CountText(精铁石);
        window.Num2.text = CountText(燃钢);
        window.Num3.text = CountText(金刚石);
    }

    private static void ShowRecipe(int product)
    {
        Workshop.Items[0].Init(product - 1, Store.GetItemCount(product - 1), isMaterial: true);
        Workshop.Items[1].Init(product, Store.GetItemCount(product), isMaterial: false);
    }

    private static string CountText(ItemIdEnum metal) => Texts.Of(Store.GetItemCount((int)metal));
}
