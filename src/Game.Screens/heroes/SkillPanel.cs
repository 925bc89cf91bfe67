using System.Collections;

namespace Game.Screens;

/// <summary>The screen for choosing which skills the current hero takes into battle.</summary>
public sealed class SkillPanel : UPanelBase<SkillPanel>
{
    private const float RollSeconds = 0.5f;

    public Image roleHeadIcon;
    public Text roleName;
    public Text roleLv;
    public Text rolePower;
    public Image img_skillPoint;
    public Text skillPointNum;
    public Image? img_jingPo;
    public Text? txt_jingPo;
    public SkillItem[] skillItems = [];
    public SkillSlotItem[] skillSlotItems = [];
    public SkillDetailInfo skillDetailInfo;
    public SoundClip? ac_skillEquiped;
    public SoundClip? ac_skillRemove;

    /// <summary>Counts the replaced skills, so that full slots are replaced in turn.</summary>
    public int coverSkillTimer { get; set; }
    public Action? callBack { get; private set; }
    public ItemIdEnum roleId { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static void Show(Action? callBack)
    {
        var screen = Open();
        screen.callBack = callBack ?? screen.callBack;
        screen.RefreshPanel();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        roleId = Profile.CurPlayerId;
        var hero = (int)roleId;
        var row = UDataManager.GetValueById<UDataItem>(hero);
        ImageUtil.SetSprite(roleHeadIcon, HeroBadge.InSkin(row?.roleHeadIconInCardPanel ?? "", hero));
        roleName.text = row?.name ?? "";
        roleLv.text = Texts.Of(PlayerExperience.Level);
        RefreshFightPower();
        var skills = SkillTraining.SkillsOf(hero);
        skillItems.Show(skills, static (item, skill) => item.Init(skill));
        skillDetailInfo.Refresh();
        foreach (var slot in skillSlotItems) slot.RefreshSkillSlot();
        ShowPicture(img_skillPoint, ItemIdEnum.技能点);
        skillPointNum.text = Texts.Of(Profile.GetSkillPoint(hero));
        if (img_jingPo != null) ShowPicture(img_jingPo, ItemIdEnum.等离子精魄);
        if (txt_jingPo != null) txt_jingPo.text = Texts.Of(Store.GetItemCount((int)ItemIdEnum.等离子精魄));
    }

    public void RefreshFightPower() => RestartRoutine(nameof(ShowFightValue));

    /// <summary>Shows the details of a skill. One that isn't unlocked can't be upgraded there.</summary>
    public void ShowSkillDetailInfo(UDataItem skillItem) => skillDetailInfo.RefreshDetailPanel(skillItem,
        Store.GetItemCount((int)roleId) > 0 && skillItem.unLockLevel <= Store.GetItemLevel(Profile.GetPlayerQualityId((int)roleId)));

    public void OnClickToWashPoint() => SkillTraining.AskReset((int)roleId, RefreshPanel);

    public override void OnClose()
    {
        if (skillDetailInfo.TryClose()) return;
        var returnCallback = callBack;
        callBack = null;
        GoBack(returnCallback);
    }

    private IEnumerator ShowFightValue() => LerpRoutine.Count(Texts.ToInt(rolePower.text), Profile.GetPower((int)Profile.CurPlayerId),
        RollSeconds, power => rolePower.text = Texts.Of(power), unscaled: true);

    private static void ShowPicture(Image image, ItemIdEnum item)
        => ImageUtil.SetSprite(image, UDataManager.GetValueById<UDataItem>((int)item)?.icon ?? "");
}
