namespace Game.Screens;

/// <summary>Who is growing: his name, his kind, and what he is called at his rank.</summary>
public sealed partial class LumaronUpgradePanel
{
    private const string Champion = "王者";

    public Image roleQuality;
    public Text roleName;
    /// <summary>Which kind of hero he is, with a sign for each kind.</summary>
    public Text roleType;
    public SceneObject[] img_roleType = [];
    public Text txt_roleClass;
    public NumRoll txt_power;
    /// <summary>For a hero who isn't there yet.</summary>
    public SceneObject obj_lock;

    /// <summary>Whose power is shown.</summary>
    private int powerOf;

    /// <summary>The strongest hero is a champion before he is won.</summary>
    public string CheckRoleClass(int index, bool isSpecial) => isSpecial ? Champion : index switch
    {
        2 => "强者",
        3 => "英雄",
        4 => Champion,
        5 => "史诗",
        6 => "传说",
        _ => "勇士",
    };

    /// <summary>Behind which tabs something waits.</summary>
    public void MarkTabs()
    {
        obj_infoPoint.SetActive(IsOwned && Profile.CanRise(roleId));
        obj_skillPoint.SetActive(IsOwned && Profile.isRoleCanUpSkill(roleId));
        obj_genePoint.SetActive(IsOwned && GrowthRooms.AreGenesOpen && Profile.GeneRedPoint(roleId));
    }

    private void RefreshHeader()
    {
        obj_lock.SetActive(!IsOwned);
        MarkTabs();
        var row = UDataManager.GetValueById<UDataItem>(roleId);
        roleName.text = row?.name ?? "";
        HeroBadge.ShowLarge(roleQuality, roleId);
        var kind = row?.roleType ?? 1;
        roleType.text = HeroBadge.ClassOf(kind);
        for (var i = 0; i < img_roleType.Length; i++) img_roleType[i].SetActive(i == kind - 1);
        txt_roleClass.text = CheckRoleClass((int)Store.GetPlayerQuality(roleId), !IsOwned && roleId == (int)ItemIdEnum.瓦伦贡达);
        ShowPower();
    }

    /// <summary>Growth rolls up; another hero simply has another number.</summary>
    private void ShowPower()
    {
        var power = Profile.GetPower(roleId);
        if (powerOf != roleId) txt_power.Get<Text>()!.text = Texts.Of(power);
        if (txt_power.Object.ActiveInTree) txt_power.Show(power, false);
        powerOf = roleId;
    }
}
