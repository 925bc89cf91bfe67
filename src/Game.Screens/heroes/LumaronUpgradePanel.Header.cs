namespace Game.Screens;

/// <summary>The header of the screen: the hero's name, class, title and power.</summary>
public sealed partial class LumaronUpgradePanel
{
    private const string Champion = "王者";

    public Image roleQuality;
    public Text roleName;
    /// <summary>The hero's class, with an icon for each class.</summary>
    public Text roleType;
    public SceneObject[] img_roleType = [];
    public Text txt_roleClass;
    public NumRoll txt_power;
    /// <summary>Shown for a hero that the player doesn't own.</summary>
    public SceneObject obj_lock;

    private int powerHeroId;

    /// <summary>Returns the title for a rank. The strongest hero is called a champion even before being owned.</summary>
    public string CheckRoleClass(int index, bool isSpecial) => isSpecial ? Champion : index switch
    {
        2 => "强者",
        3 => "英雄",
        4 => Champion,
        5 => "史诗",
        6 => "传说",
        _ => "勇士",
    };

    /// <summary>Puts red points on the tabs where something can be upgraded.</summary>
    public void MarkTabs()
    {
        obj_infoPoint.SetActive(IsOwned && Profile.CanRaisePoints(roleId));
        obj_skillPoint.SetActive(IsOwned && Profile.isRoleCanUpSkill(roleId));
        obj_infoNext.SetActive(shownTab == GrowthTab.Skills && obj_infoPoint.ActiveSelf && !obj_skillPoint.ActiveSelf);
        obj_genePoint.SetActive(IsOwned && FeatureUnlocks.AreGenesOpen && Profile.GeneRedPoint(roleId));
    }

    private void RefreshHeader()
    {
        obj_lock.SetActive(!IsOwned);
        MarkTabs();
        var row = UDataManager.GetValueById<UDataItem>(roleId);
        roleName.text = row?.name ?? "";
        HeroBadge.ShowLarge(roleQuality, roleId);
        var heroClass = row?.roleType ?? 1;
        roleType.text = HeroBadge.ClassOf(heroClass);
        for (var i = 0; i < img_roleType.Length; i++) img_roleType[i].SetActive(i == heroClass - 1);
        txt_roleClass.text = CheckRoleClass((int)Store.GetPlayerQuality(roleId), !IsOwned && roleId == (int)ItemIdEnum.瓦伦贡达);
        ShowPower();
    }

    /// <summary>Shows the hero's power. It rolls after an upgrade, but not when the hero changes.</summary>
    private void ShowPower()
    {
        var power = Profile.GetPower(roleId);
        if (powerHeroId != roleId) txt_power.Get<Text>()!.text = Texts.Of(power);
        if (txt_power.Object.ActiveInTree) txt_power.Show(power, fromZero: false);
        powerHeroId = roleId;
    }
}
