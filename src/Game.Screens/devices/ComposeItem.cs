namespace Game.Screens;

using static ItemIdEnum;

/// <summary>A metal in the window for combining metals: a tab, the material, or the product.</summary>
public sealed class ComposeItem : Component
{
    public Image? icon1;
    public Text? txt_num;
    public Text? txt_name1;
    public Text? txt_describ;
    public Text? txt_describInfo;
    public Image? icon2;
    public Text? txt_name2;
    public SceneObject? obj_kuang;
    public int itemID;

    /// <summary>How much there was when the row was filled.</summary>
    public int Num { get; private set; }

    private static UDataSupport Store => UDataSupport.Instance;
    private static DevicesPanelNew Screen => DevicesPanelNew.Instance!;
    private static ComposePanel Window => Screen.composePanel;

    /// <summary>Fills the row as the material or, without <paramref name="isMaterial"/>, as the product.</summary>
    public void Init(int itemId, int num, bool isMaterial)
    {
        itemID = itemId;
        if (TabCountText(itemId) is { } countText) countText.text = Texts.Of(num);
        var row = UDataManager.GetValueById<UDataItem>(itemId);
        var (icon, name) = isMaterial ? (icon1!, txt_name1!) : (icon2!, txt_name2!);
        ImageUtil.SetSprite(icon, row?.icon ?? "");
        name.text = row?.name ?? "";
        name.color = (ItemIdEnum)itemId switch
        {
            精铁石 when isMaterial => Screen.color_blue,
            燃钢 => Screen.color_purple,
            金刚石 when !isMaterial => Screen.color_orange,
            _ => name.color,
        };
        if (!isMaterial) return;
        Num = num;
        NextButton.Highlight(Window.btn_make, num >= MetalMaking.MetalsPerUpgrade);
        txt_num!.text = Texts.Of(num);
        txt_describ!.text = num < MetalMaking.MetalsPerUpgrade ? "" : Language.Of("可合成{0}个", Texts.Of(num / MetalMaking.MetalsPerUpgrade));
        txt_describInfo!.text = itemId == MetalMaking.Adamant ? ""
            : Language.Of("5个{0}合成1个{1}", Language.Of(Store.GetItemName(itemId)), Language.Of(Store.GetItemName(itemId + 1)));
    }

    /// <summary>Selects this tab.</summary>
    public void OnClickItem()
    {
        Window.HideAllComposePanelKuang();
        obj_kuang!.Show();
        RefreshItem(itemID);
    }

    public void RefreshItem(int itemId)
    {
        var isIron = itemId == MetalMaking.Iron;
        Window.NotMax.SetActive(!isIron);
        Window.Max.SetActive(isIron);
        if (isIron)
        {
            Window.Num4.text = Texts.Of(Store.GetItemCount(itemId));
            return;
        }
        Screen.Items[0].Init(itemId - 1, Store.GetItemCount(itemId - 1), isMaterial: true);
        Screen.Items[1].Init(itemId, Store.GetItemCount(itemId), isMaterial: false);
    }

    private static Text? TabCountText(int itemId) => (ItemIdEnum)itemId switch
    {
        精铁石 => Window.Num1,
        燃钢 => Window.Num2,
        金刚石 => Window.Num3,
        _ => null,
    };
}
