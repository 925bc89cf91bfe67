using System.Numerics;

namespace Game.Screens;

/// <summary>The icon of an item in every list of rewards: picture, frame by stars, marks, and how many.</summary>
public sealed partial class RewardItem : Component
{
    public const int DefaultSize = 81;
    private const string RainbowStone = "UI_HolyUpgrade_rainbowstone";

    public Image img_item;
    public Text? txt_num;
    public Image? img_fragment;
    public Image? img_itembg;
    public SceneObject? obj_starParent;
    public SceneObject? passTip;
    public Text? cardAttr;
    /// <summary>The hero's quality, or the card's kind.</summary>
    public Image? img_grade;
    public Image? img_cardBg;

    // What each of the two detail buttons shows.
    public int itemID { get; private set; }
    public int itemStars { get; private set; }
    public int _itemid { get; private set; }
    public int _itemStar { get; private set; }

    /// <summary>Shows an item in the usual size. The count is hidden when it is less than one.</summary>
    public void Show(int itemId, int count) => Init(itemId, count, "", DefaultSize, scaleToSize: true);

    public void Init(int itemId, int num, string bgName, int size, bool scaleToSize)
    {
        itemID = itemId;
        _itemid = itemId;
        if (UDataManager.GetValueById<UDataItem>(itemId) is not { } row)
        {
            DravoLog.Error("item null" + Texts.Of(itemId));
            return;
        }
        itemStars = row.stars;
        ShowFrame(row);
        foreach (var part in (Component?[])[cardAttr, img_grade, img_cardBg]) part?.Object.Hide();
        obj_starParent?.Hide();
        passTip?.Hide();
        img_item.Object.Show();
        ShowPicture(row);
        if (scaleToSize) Tool.setScaleBySize(img_item, new Vector2(size));
        ShowCount(num);
    }

    public void Init(RewardAttr attr, string bgName, bool scaleToSize) => Init(attr.itemId, attr.num, bgName, DefaultSize, scaleToSize);

    public void Init(RewardAttr attr, bool encode, int size)
        => Init(attr.itemId, encode ? MethodExtension.Decode(attr.num) : attr.num, "", size, scaleToSize: true);

    public void Init(UDataItem item, int num, string bgName)
    {
        _itemid = item.id;
        switch (item.tag)
        {
            case "card" or "fragment":
                SetCardFragAttr(stars: 0, item.tag == "fragment", bgName, item.id);
                break;
            case "stone":
                ShowRainbowStone(num, bgName);
                break;
            default:
                Init(item.id, num, bgName, DefaultSize, scaleToSize: true);
                break;
        }
    }

    /// <summary>Only the picture of a card, a piece or the like, without a count.</summary>
    public void SetCardFragAttr(int stars, bool isPiece, string bgName, int itemId)
    {
        var row = UDataManager.GetValueById<UDataItem>(itemId);
        if (obj_starParent != null) img_fragment?.Object.SetActive(isPiece);
        cardAttr?.Object.Hide();
        txt_num?.Object.Hide();
        if (bgName != "" && row != null) ShowFrame(row);
        ImageUtil.SetSprite(img_item, row?.icon ?? "UI_pic_card");
        img_grade?.Object.Hide();
        var profile = DataManager.Instance;
        var hero = profile.PlayerPieceIds.IndexOf(itemId);
        if (hero < 0) return;
        var quality = profile.GetPlayerQualityId((int)profile.GetPlayerItemId(hero));
        // For these ids, the pieces show the rank of another hero.
        quality = quality switch { 579 => 581, 580 => 582, 569 => 579, _ => quality };
        var grade = UDataManager.GetValueById<UDataItem>(quality)?.startLevel ?? 1;
        ShowBadge(img_grade, DataManager.player_DCBAS + (PlayerQuality)grade);
    }

    public void OnClickToShowDetail() => ItemDetailPanel.Show(_itemid, _itemStar, isGift: false);

    public void OnClickToShowNewDetail() => ItemDetailPanel.Show(itemID, itemStars, isGift: true);

    private void ShowPicture(UDataItem row)
    {
        var profile = DataManager.Instance;
        var isPiece = profile.IsPiece(row.id);
        img_fragment?.Object.SetActive(isPiece);
        if (ItemRange.IsCardPiece(row.id))
        {
            ShowCard(ItemRange.CardOfPiece(row.id));
        }
        else if (ItemRange.IsCard(row.id))
        {
            ShowCard(row.id);
        }
        else
        {
            ImageUtil.SetSprite(img_item, UConstants.IsCurrency(row.id) ? row.smallIcon : row.icon);
            ShowQuality(row.id);
        }
    }

    private void ShowCard(int cardId)
    {
        ImageUtil.SetSprite(img_item, UDataManager.GetValueById<UDataItem>(cardId)?.smallIcon ?? "");
        if (ConfigData.Instance.cardConfigData.GetValueOrDefault(cardId)?.GetValueOrDefault(1) is { } card)
        {
            ShowBadge(img_cardBg, "UI_equipCard_zz" + Texts.Of(card.stars));
        }
    }

    /// <summary>Shows the quality of a hero, also on the hero's pieces.</summary>
    private void ShowQuality(int itemId)
    {
        var profile = DataManager.Instance;
        var piece = ItemRange.IsRunePiece(itemId) ? -1 : profile.PlayerPieceIds.IndexOf(itemId);
        var hero = piece >= 0 ? (int)profile.GetPlayerItemId(piece) : itemId;
        if (!profile.PlayerIds.Contains(hero)) return;
        ShowBadge(img_grade, DataManager.player_DCBAS + UDataSupport.Instance.GetPlayerQuality(hero));
    }

    private void ShowRainbowStone(int num, string bgName)
    {
        Init(UConstants.DIAMOND_ID, num, bgName, DefaultSize, scaleToSize: true);
        ImageUtil.SetSprite(img_item, RainbowStone);
    }

    private void ShowFrame(UDataItem row)
    {
        if (img_itembg != null) ImageUtil.SetSprite(img_itembg, PictureNames.Frame(row.stars));
    }

    private void ShowCount(int num)
    {
        if (txt_num == null) return;
        txt_num.Object.SetActive(num >= 1);
        txt_num.text = "X" + Texts.Of(num);
    }

    private static void ShowBadge(Image? badge, string spriteName)
    {
        if (badge == null) return;
        badge.Object.Show();
        ImageUtil.SetSprite(badge, spriteName);
    }
}
