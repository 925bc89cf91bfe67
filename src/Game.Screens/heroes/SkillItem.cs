using System.Numerics;

namespace Game.Screens;

/// <summary>
/// A skill in a list. On the hero's upgrade screen it can be viewed and upgraded; on the screen for choosing skills it is put into a slot,
/// by a click or by dragging.
/// </summary>
public sealed class SkillItem : DragItem
{
    private const float SlotDropDistance = 1;
    private const int RankWithoutNote = 5;

    public Image skillIcon;
    public Text skillName;
    public SceneObject skillLock;
    public Text skillUnlockLv;
    public SceneObject skillUnlock;
    public Text skillLv;
    public Text txt_limitUpLv;
    public SceneObject upLvBtn;
    public SceneObject obj_redPoint;
    public int skillId { get; private set; }
    public UDataItem? skillItem { get; private set; }
    public int[] canUseSkillSlotsIndex { get; private set; } = [];
    /// <summary>The hero's rank.</summary>
    public int roleLv { get; private set; }
    public int roleId { get; private set; }

    protected override Image Picture => skillIcon;
    protected override bool CanDrag => !skillLock.ActiveSelf && IsForSlots;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    /// <summary>False for the beam, which has no slot here. True even for passive skills, although they fit no slot.</summary>
    private bool IsForSlots => Array.TrueForAll(canUseSkillSlotsIndex, slot => slot < SkillPanel.Instance!.skillSlotItems.Length);

    public void Init(int skillId)
    {
        this.skillId = skillId;
        skillItem = UDataManager.GetValueById<UDataItem>(skillId);
        canUseSkillSlotsIndex = skillItem == null ? [] : Profile.GetSkillCanUseSkillSlotIndex(skillItem);
        ImageUtil.SetSprite(skillIcon, skillItem?.icon ?? "");
        skillName.text = skillItem?.name ?? "";
        roleId = (int)Profile.CurPlayerId;
        roleLv = Store.GetItemLevel(Profile.GetPlayerQualityId(roleId));

        var requiredRank = skillItem?.unLockLevel ?? 0;
        var isOwned = Store.GetItemCount(roleId) > 0;
        var isLocked = !isOwned || roleLv < requiredRank;
        skillLock.SetActive(isLocked);
        skillUnlock.SetActive(!isLocked);
        if (isLocked)
        {
            skillUnlockLv.text = isOwned
                ? Language.Of("人物阶级达到{0}级解锁", Language.Of(((PlayerQuality_CN)requiredRank).ToString())) : "人物未拥有";
            return;
        }
        var level = Store.GetItemLevel(skillId);
        var maxLevel = Profile.GetMaxSkillLevel(roleId, isNext: false);
        skillLv.text = Language.Label(Language.Of("等级:"), $"{Texts.Of(level)}/{Texts.Of(maxLevel)}");
        upLvBtn.SetActive(level < maxLevel);
        txt_limitUpLv.Object.SetActive(level == maxLevel && roleLv != RankWithoutNote && maxLevel != DataManager.MaxSkillLevel);
        txt_limitUpLv.text = Language.Of("下一阶级解锁至{0}级", Profile.GetMaxSkillLevel(roleId, isNext: true));
        CheckPoint();
    }

    public void CheckPoint() => obj_redPoint.SetActive(Store.IsSkillPointCanUp(new SkillPrice(skillId).PayItem, roleId));

    public void OnClickToShowDetailInfo()
    {
        if (skillItem == null) return;
        if (GetInParents<SkillPanel>(withHidden: true) is { } skillPanel) skillPanel.ShowSkillDetailInfo(skillItem);
        else LumaronUpgradePanel.Instance!.ShowSkillDetailInfo(skillItem);
    }

    public void OnClickToUpLv() => SkillTraining.UpgradeSkill(roleId, skillId, LumaronUpgradePanel.Instance!.ShowSkillUpgrade);

    /// <summary>Puts the skill into a free slot, or else replaces the skills in the slots in turn.</summary>
    public void OnClickToUseSkill()
    {
        if (skillLock.ActiveSelf)
        {
            Tip.Show(skillUnlockLv.text);
            return;
        }
        if (canUseSkillSlotsIndex.Length == 0 || !IsForSlots) return;
        var screen = SkillPanel.Instance!;
        var openSlots = canUseSkillSlotsIndex.Where(slot => screen.skillSlotItems[slot].IsOpen).ToList();
        if (canUseSkillSlotsIndex.Length == 1)
        {
            if (openSlots.Count == 0) Tip.Show("技能槽没有解锁");
            else EquipInSlot(openSlots[0]);
            return;
        }
        var freeIndex = openSlots.FindIndex(slot => Profile.GetPlayerUsedSkillIdBySkillPos(roleId, slot) == -1);
        if (freeIndex >= 0)
        {
            EquipInSlot(openSlots[freeIndex]);
            return;
        }
        var slotCount = canUseSkillSlotsIndex.Length;
        for (var i = 0; i < slotCount; i++)
        {
            var slot = canUseSkillSlotsIndex[(i + screen.coverSkillTimer) % slotCount];
            if (!openSlots.Contains(slot)) continue;
            screen.coverSkillTimer++;
            EquipInSlot(slot);
            return;
        }
    }

    protected override void OnDropped(Vector3 position)
    {
        var slots = SkillPanel.Instance!.skillSlotItems;
        var hitIndex = Array.FindIndex(canUseSkillSlotsIndex, slot => IsNear(slots[slot].Transform.Position, position));
        if (hitIndex >= 0 && slots[canUseSkillSlotsIndex[hitIndex]].IsOpen)
        {
            EquipInSlot(canUseSkillSlotsIndex[hitIndex]);
            FinishDrag();
            return;
        }
        if (hitIndex >= 0) Tip.Show("技能槽没有解锁");
        PushBack();
    }

    private void EquipInSlot(int slot)
    {
        SoundManager.self.SetEffectAC(SkillPanel.Instance!.ac_skillEquiped);
        Profile.PlayerUsedSkill(roleId, skillId, slot);
        SkillPanel.Instance.RefreshPanel();
    }

    private static bool IsNear(Vector3 slot, Vector3 image) => Vector2.Distance(new(slot.X, slot.Y), new(image.X, image.Y)) < SlotDropDistance;
}
