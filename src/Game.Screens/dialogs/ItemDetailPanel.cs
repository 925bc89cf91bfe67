namespace Game.Screens;

/// <summary>The details of an item: picture, grade and description. For a reward that names only a grade, a placeholder is shown.</summary>
public sealed class ItemDetailPanel : UPanelBase<ItemDetailPanel>
{
    private const int Depth = -3000;
    /// <summary>Placeholders by grade: random cards of one to five stars, then a hero's piece.</summary>
    private const int FirstRandomCardId = 255;
    private const int RandomPieceId = 555;
    private const int PieceGrade = 6;

    /// <summary>Packs that the table can't describe: words, picture, name.</summary>
    private static readonly Dictionary<int, (string Description, string Picture, string Name)> Packs = new()
    {
        [202] = ("获得五种高级宝石", "UI_shop_libao6", "高级宝石袋"),
        [752] = ("15级绿色装备一套", "chengzhang_gift_10", "绿色装备套装"),
        [758] = ("25级蓝色装备一套", "chengzhang_gift_11", "蓝色装备套装"),
        [777] = ("35级紫色装备一套", "chengzhang_gift_12", "紫色装备套装"),
        [779] = ("随机40级橙色装备一件", "chengzhang_gift_21", "橙色装备"),
    };

    public Image itemImg;
    public Image itemStarImg;
    public Image? img_fragment;
    public Text txt_name;
    public Text txt_des;
    /// <summary>Marks a random reward.</summary>
    public Text? txt_suiji;
    public Color color_white = Palette.OfStars(1);
    public Color color_green = Palette.OfStars(2);
    public Color color_blue = Palette.OfStars(3);
    public Color color_purple = Palette.OfStars(4);
    public Color color_orange = Palette.OfStars(5);
    public SceneObject obj_starParent;
    public List<SceneObject> obj_stars = [];

    public int _itemId { get; private set; }
    /// <summary>Only used for an item without a row in the table.</summary>
    public int _itemStar { get; private set; }
    public bool isGift { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public static void Show(int itemId, int itemStar, bool isGift)
    {
        var panel = Open();
        panel._itemId = itemId;
        panel._itemStar = itemStar;
        panel.isGift = isGift;
        panel.Init();
    }

    public void Init()
    {
        Tool.SetLocalPositionZ(Transform, Depth);
        obj_starParent.Hide();
        txt_suiji?.Object.Hide();
        var row = UDataManager.GetValueById<UDataItem>(_itemId);
        if (row == null)
        {
            row = CheckItem();
            obj_starParent.Show();
            for (var i = 0; i < obj_stars.Count; i++) obj_stars[i].SetActive(i < row.stars);
        }
        txt_name.text = row.name;
        txt_des.text = row.describe;
        if (PictureOf(row) is { Length: > 0 } picture) ImageUtil.SetSprite(itemImg, picture);
        ImageUtil.SetSprite(itemStarImg, PictureNames.Frame(row.stars));
        img_fragment?.Object.SetActive(Profile.IsPiece(_itemId));
        txt_name.color = ColorOf(row.stars);
        if (isGift) ShowGift();
    }

    /// <summary>Returns the placeholder for an item without a row in the table.</summary>
    public UDataItem CheckItem()
    {
        if (_itemStar == PieceGrade && txt_suiji != null)
        {
            txt_suiji.Object.Show();
            txt_suiji.text = "?";
        }
        var placeholderId = _itemStar switch
        {
            >= 1 and < PieceGrade => FirstRandomCardId + _itemStar - 1,
            PieceGrade => RandomPieceId,
            _ => -1,
        };
        return UDataManager.GetValueById<UDataItem>(placeholderId) ?? new UDataItem();
    }

    public override void OnClose() => PanelAnim.Close(this, () => HidePanelSelf());

    private void ShowGift()
    {
        if (Packs.TryGetValue(_itemId, out var pack))
        {
            txt_des.text = pack.Description;
            txt_name.text = pack.Name;
            ImageUtil.SetSprite(itemImg, pack.Picture);
        }
        else if (txt_suiji is { Object.ActiveSelf: true })
        {
            txt_name.text = "随机角色碎片";
            txt_des.text = "随机获取角色碎片";
        }
    }

    private static string PictureOf(UDataItem row)
    {
        if (ItemRange.IsCard(row.id) || ItemRange.IsCapsule(row.id)) return row.smallIcon;
        return Profile.PlayerIds.Contains(row.id) ? HeroBadge.InSkin(row.icon, row.id) : row.icon;
    }

    private Color ColorOf(int stars) => stars switch
    {
        1 => color_white,
        2 => color_green,
        3 => color_blue,
        4 => color_purple,
        5 => color_orange,
        _ => txt_name.color,
    };
}
