namespace Game.Screens;

/// <summary>Pieces of a hero, or the hero to whom they belong.</summary>
public sealed class RolePieceGift : Component
{
    public Image Img_role;
    public SceneObject? obj_select;
    public Text? txt_name;
    public Text? txt_num;

    public int id { get; private set; }

    /// <summary>With <paramref name="isLibao"/> the item is a piece and its hero is shown.</summary>
    public void Init(int itemId, int num, bool isLibao)
    {
        id = itemId;
        var profile = DataManager.Instance;
        var row = UDataManager.GetValueById<UDataItem>(isLibao ? profile.PlayerIds[profile.PlayerPieceIds.IndexOf(itemId)] : itemId);
        ImageUtil.SetSprite(Img_role, (isLibao ? row?.roleHeadIconInCardPanel : row?.icon) ?? "");
        obj_select?.Hide();
        if (txt_name != null) txt_name.text = row?.name ?? "";
        if (txt_num != null) txt_num.text = "×" + Texts.Of(num);
    }
}
