using System.Text;

namespace Game.Screens;

/// <summary>The details of the selected item.</summary>
public sealed partial class PackagePanel
{
    /// <summary>Its picture shows the star grade of the selected item.</summary>
    public Image img_head;
    public SceneObject spInfo;
    public SceneObject clInfo;
    public SceneObject zbInfo;
    public Image spIcon;
    public Text spName;
    public Text spNum;
    public Text spDes;
    public Image img_spStar;
    public Image clIcon;
    public Text clName;
    public Text clNum;
    public Text clDes;
    public Image img_clStar;
    public Image zbIcon;
    public Text zbName;
    public Text zbDes;
    public Image img_zbStar;
    public SceneObject[] spHideWhenEmpty = [];
    public SceneObject[] clHideWhenEmpty = [];
    public SceneObject[] zbHideWhenEmpty = [];
    /// <summary>Shown instead of the details while a tab is empty.</summary>
    public SceneObject spEmpty;
    public SceneObject clEmpty;
    public SceneObject zbEmpty;
    public Color color_white = Palette.OfStars(1);
    public Color color_green = Palette.OfStars(2);
    public Color color_blue = Palette.OfStars(3);
    public Color color_purple = Palette.OfStars(4);
    public Color color_orange = Palette.OfStars(5);

    // The selected item of each tab, 0 for none.
    public int selectSpItemId { get; private set; }
    public int selectClItemId { get; private set; }
    public int selectZbItemId { get; private set; }
    /// <summary>The item that was selected last among materials and devices.</summary>
    public int selectItemId { get; private set; }
    public Capsule? selectCapsule { get; private set; }
    public Device? device { get; private set; }

    public void RefreshSPInfo(int spItemId)
    {
        selectSpItemId = spItemId;
        if (UDataManager.GetValueById<UDataItem>(spItemId) is not { } row) return;
        ShowItem(row, row.icon, row.stars, spIcon, spName, img_spStar);
        spNum.text = Texts.Of(Store.GetItemCount(spItemId));
        spDes.text = row.describe;
        ShowCardMaking();
        ShowActions();
    }

    public void RefreshCLInfo(int clItemId, Capsule? capsule)
    {
        selectClItemId = clItemId;
        selectItemId = clItemId;
        selectCapsule = capsule;
        if (UDataManager.GetValueById<UDataItem>(clItemId) is not { } row) return;
        var isCapsule = capsule != null && capsule.id == clItemId;
        ShowItem(row, isCapsule ? row.smallIcon : row.icon, isCapsule ? capsule!.star : row.stars, clIcon, clName, img_clStar);
        clNum.text = isCapsule ? "1" : Texts.Of(Store.GetItemCount(clItemId));
        clDes.text = isCapsule ? CapsuleWords.Of(clItemId, capsule!.level) : row.describe;
        ShowActions();
    }

    public void RefreshZBInfo(int zbItemId, Device? device)
    {
        selectZbItemId = zbItemId;
        selectItemId = zbItemId;
        this.device = device;
        if (UDataManager.GetValueById<UDataItem>(zbItemId) is not { } row) return;
        ShowItem(row, row.icon, row.stars, zbIcon, zbName, img_zbStar);
        zbDes.text = device == null ? "" : Describe(device);
        ShowActions();
    }

    private static void ShowItem(UDataItem row, string picture, int stars, Image icon, Text name, Image frame)
    {
        ImageUtil.SetSprite(icon, picture);
        ImageUtil.SetSprite(frame, PictureNames.Frame(stars));
        name.text = row.name;
    }

    /// <summary>The main attribute, then the others, two to a line.</summary>
    private string Describe(Device device)
    {
        var row = ConfigData.Instance.deviceConfigData[device.deviceId];
        var text = new StringBuilder("<color=#FF4500FF>")
            .Append(Language.Label(Language.Of("主属性："), AttributeText.Of(row.mainAttrType, row.mainAttrValue))).Append("</color>\n");
        var extraAttrs = device.DeviceAdditiveAttrInfoLst;
        for (var i = 0; i < extraAttrs.Count; i++)
        {
            text.Append(AttributeText.Of(extraAttrs[i], ColorOf(extraAttrs[i].stars)));
            if (i < extraAttrs.Count - 1) text.Append(i % 2 == 0 ? "  " : "\n");
        }
        return text.ToString();
    }

    private Color ColorOf(int stars) => stars switch
    {
        2 => color_green,
        3 => color_blue,
        4 => color_purple,
        5 => color_orange,
        _ => color_white,
    };
}
