namespace Game.Screens;

/// <summary>A slot of the line-up and its hero.</summary>
public sealed class TeamPlace : Component
{
    private const string EmptySlotPicture = "UI_equipCard_btn_a";

    public Image picture;
    public Text heroName;
    public Text txt_empty;
    public Text power;
    public SceneObject mark;

    public void Show(int heroId, bool isSelected)
    {
        var row = UDataManager.GetValueById<UDataItem>(heroId);
        ImageUtil.SetSprite(picture, row == null ? EmptySlotPicture : HeroBadge.InSkin(row.icon, heroId));
        heroName.text = row?.name ?? "";
        txt_empty.Object.SetActive(row == null);
        power.text = row == null ? "" : Texts.Of(DataManager.Instance.GetPower(heroId));
        mark.SetActive(isSelected);
    }
}
