namespace Game.Screens;

/// <summary>A hero's icon in the roster.</summary>
public sealed class PlayerItem : Component
{
    private const string LimitedTagTemplate = "UIPrefabs/title";
    /// <summary>Heroes who can only be won at certain times.</summary>
    private static readonly RolesId[] LimitedHeroes = [RolesId.博兰卓, RolesId.库兹];

    public Image roleHeadSelected;
    public SceneObject obj_roleHeadRedPoint;
    public Image img_roleHeadCBAS;
    public Image img_Role;
    /// <summary>Covers the icon of a hero that isn't owned yet.</summary>
    public Image img_RoleGary;

    /// <summary>The hero's slot in the roster.</summary>
    public int index { get; private set; }
    public SceneObject? limitedObj { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public void Init(int playerId)
    {
        index = Profile.GetPlayerIndex(playerId);
        roleHeadSelected.Enabled = index == Profile.curPlayerI;
        roleHeadSelected.Object.SetActive(index == Profile.curPlayerI);
        var iconName = HeroBadge.InSkin(Profile.GetPVPRoleIcon(playerId), playerId);
        ImageUtil.SetSprite(img_Role, iconName);
        ImageUtil.SetSprite(img_RoleGary, iconName);
        var isOwned = UDataSupport.Instance.GetItemCount(playerId) > 0;
        img_RoleGary.Object.SetActive(!isOwned);
        obj_roleHeadRedPoint.SetActive(isOwned ? Profile.CanRaisePoints(playerId) : HeroPrice.HasPieces(playerId));
        HeroBadge.Show(img_roleHeadCBAS, playerId);
        ShowLimitedTag(LimitedHeroes.Contains((RolesId)playerId));
    }

    public void OnClick() => RoleChangePanel.Instance!.OnClickToSelectRole(index);

    private void ShowLimitedTag(bool isLimited)
    {
        if (!isLimited)
        {
            limitedObj?.Destroy();
            limitedObj = null;
            return;
        }
        if (limitedObj.Exists()) return;
        limitedObj = Content.Template(LimitedTagTemplate)?.Copy(Transform);
        if (limitedObj == null) return;
        limitedObj.Transform.LocalPosition = new(-14, 20, 0);
        limitedObj.Show();
    }
}
