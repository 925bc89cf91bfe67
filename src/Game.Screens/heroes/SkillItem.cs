using System.Numerics;

namespace Game.Screens;

/// <summary>
/// A skill in a list. On the hero's upgrade screen it can be viewed and upgraded; on the screen for choosing skills it is put into a slot,
/// by a click or by dragging.
/// </summary>
public sealed class SkillItem : DragItem
{
    private const float SlotReach = 1;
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

    public void Init(int skillId)
    {
        this.skillId = skillId;
        skillItem = UDataManager.GetValueById<UDataItem>(skillId);
        canUseSkillSlotsIndex = skillItem == null ? [] : Profile.GetSkillCanUseSkillSlotIndex(skillItem);
        ImageUtil.SetSprite(skillIcon, skillItem?.icon ?? "");
        skillName.text = skillItem?.name ?? "";
        roleId = (int)Profile.CurPlayerId;
        roleLv = Store.GetItemLevel(Profile.GetPlayerQualityId(roleId));

        var opensAt = skillItem?.unLockLevel ?? 0;
        var isOwned = Store.GetItemCount(roleId) > 0;
        var isLocked = !isOwned || roleLv < opensAt;
        skillLock.SetActive(isLocked);
        skillUnlock.SetActive(!isLocked);
        if (isLocked)
        {
            skillUnlockLv.text = isOwned
                ? Language.Of("人物阶级达到{0}级解锁", Language.Of(((PlayerQuality_CN)opensAt).ToString())) : "人物未拥有";
            return;
        }
        var (level, top) = (Store.GetItemLevel(skillId), Profile.GetMaxSkillLevel(roleId, false));
        skillLv.text = Language.Label(Language.Of("等级:"), $"{Texts.Of(level)}/{Texts.Of(top)}");
        upLvBtn.SetActive(level < top);
        txt_limitUpLv.Object.SetActive(level == top && roleLv != RankWithoutNote && top != DataManager.TopSkillLevel);
        txt_limitUpLv.text = Language.Of("下一阶级解锁至{0}级", Profile.GetMaxSkillLevel(roleId, true));
        CheckPoint();
    }

    public void CheckPoint() => obj_redPoint.SetActive(Store.IsSkillPointCanUp(new SkillPrice(skillId).Record, roleId));

    public void OnClickToShowDetailInfo()
    {
        if (skillItem == null) return;
        if (GetInParents<SkillPanel>(true) is { } slots) slots.ShowSkillDetailInfo(skillItem);
        else LumaronUpgradePanel.Instance!.ShowSkillDetailInfo(skillItem);
    }

    public void OnClickToUpLv() => SkillTraining.Raise(roleId, skillId, LumaronUpgradePanel.Instance!.CelebrateSkill);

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
        var open = canUseSkillSlotsIndex.Where(slot => screen.skillSlotItems[slot].IsOpen).ToList();
        if (canUseSkillSlotsIndex.Length == 1)
        {
            if (open.Count == 0) Tip.Show("技能槽没有解锁");
            else Equip(open[0]);
            return;
        }
        var free = open.FindIndex(slot => Profile.GetPlayerUsedSkillIdBySkillPos(roleId, slot) == -1);
        if (free >= 0)
        {
            Equip(open[free]);
            return;
        }
        var places = canUseSkillSlotsIndex.Length;
        for (var j = 0; j < places; j++)
        {
            var slot = canUseSkillSlotsIndex[(j + screen.coverSkillTimer) % places];
            if (!open.Contains(slot)) continue;
            screen.coverSkillTimer++;
            Equip(slot);
            return;
        }
    }

    protected override void Drop(Vector3 place)
    {
        var slots = SkillPanel.Instance!.skillSlotItems;
        var hit = Array.FindIndex(canUseSkillSlotsIndex, slot => IsNear(slots[slot].Transform.Position, place));
        if (hit >= 0 && slots[canUseSkillSlotsIndex[hit]].IsOpen)
        {
            Equip(canUseSkillSlotsIndex[hit]);
            Land();
            return;
        }
        if (hit >= 0) Tip.Show("技能槽没有解锁");
        PushBack();
    }

    /// <summary>False for the beam, which has no slot here. True even for passive skills, although they fit no slot.</summary>
    private bool IsForSlots => Array.TrueForAll(canUseSkillSlotsIndex, slot => slot < SkillPanel.Instance!.skillSlotItems.Length);

    private void Equip(int slot)
    {
        SoundManager.self.SetEffectAC(SkillPanel.Instance!.ac_skillEquiped);
        Profile.PlayerUsedSkill(roleId, skillId, slot);
        SkillPanel.Instance.RefreshPanel();
    }

    private static bool IsNear(Vector3 slot, Vector3 image) => Vector2.Distance(new(slot.X, slot.Y), new(image.X, image.Y)) < SlotReach;
}
