using System.Numerics;

namespace Game.Screens;

/// <summary>Puts runes into the slots of the selected part of the equipment, one by one or all at once, and takes them out.</summary>
public sealed partial class RunePanle
{
    private const string TooManyMessage = "符文数目已达上限";

    public void RuneEndDragEventCall(object? sender, UGameEvent evt)
    {
        if (evt is not RuneEndDragEvent { runeStoreItem: { rune: { } rune } item }) return;
        var dropPosition = item.setParentForDragItem!.dragImage!.Transform.Position;
        var slotPositions = SelectedRuneItem.SlotID.ConvertAll(SlotPosition);
        var targetSlot = Profile.GetMinRuneSlotIndex(slotPositions, new Vector2(dropPosition.X, dropPosition.Y), runeDragUnEquipedValue);
        if (targetSlot < 0)
        {
            item.PushBack();
            return;
        }
        if (RejectionReason(rune, targetSlot) is { } refusal)
        {
            item.PushBack();
            Tip.Show(refusal);
            return;
        }
        if (Profile.GetEquipedRuneByRunePos(targetSlot) is { } equippedRune) CheckEquipRune(item, equippedRune, targetSlot);
        else PlaceRune(item, targetSlot);
        ShowFigurePanel.ShowFightValue((int)Profile.CurPlayerId, prePower: 0);
        RefreshRuneSlots();
        RefreshRuneStore();
    }

    /// <summary>Replaces the rune in a slot, but only with a stronger one.</summary>
    public void CheckEquipRune(RuneStoreItem item, Rune equippedRune, int slot)
    {
        var rune = item.rune!;
        if ((rune.stars, rune.level).CompareTo((equippedRune.stars, equippedRune.level)) > 0) PlaceRune(item, slot);
        else item.PushBack();
    }

    public void OnClickOneKeyEquip()
    {
        if (Profile.guideRune == RuneTutorial.GoBack) Hint.Show(DevicesPanelNew.Instance!.guideBack, () => Profile.guideRune = RuneTutorial.Done);
        CheckSlotRune(isEquip: true);
        if (runeSelSlotPosLst.Count == 0)
        {
            Tip.Show("符文槽已满");
            return;
        }
        var hasPlaced = false;
        foreach (var slot in runeSelSlotPosLst)
        {
            if (Profile.IsSlotEquipRune(slot.runeSlotIndex)) continue;
            var bestRune = Profile.GetUnusedRunes().Find(CheckRune);
            if (bestRune != null && RunePlacing.Equip(playerId, bestRune, slot.runeSlotIndex)) hasPlaced = true;
        }
        if (hasPlaced) SoundManager.Play("rune.set");
        ShowFigurePanel.ShowFightValue((int)Profile.CurPlayerId, prePower: 0);
        RefreshPanel();
    }

    public void OnClickOneKeyUninstall()
    {
        CheckSlotRune(isEquip: false);
        if (runeSelSlotPosLst.Count == 0)
        {
            Tip.Show("无可卸载符文");
            return;
        }
        foreach (var slot in runeSelSlotPosLst)
        {
            var rune = Profile.GetEquipedRuneByRunePos(slot.runeSlotIndex)!;
            Profile.SetRuneUnEquiped(playerId, rune.runeId, rune.level, rune.runeSlot);
        }
        ShowFigurePanel.ShowFightValue((int)Profile.CurPlayerId, prePower: 0);
        RefreshPanel();
    }

    /// <summary>
    /// Collects the unlocked slots of the selected part: with <paramref name="isEquip"/> the empty ones, otherwise those with a rune.
    /// </summary>
    public void CheckSlotRune(bool isEquip)
    {
        var slots = SelectedRuneItem.SlotID.Order().Where(slot => Profile.IsSlotEquipRune(slot) != isEquip && !IsLocked(slot));
        runeSelSlotPosLst = [.. slots.Select(SlotPosition)];
    }

    /// <summary>Whether one more rune of this kind may be equipped.</summary>
    public bool CheckRune(Rune rune) => !RunePlacing.IsFull(rune, lockObj.Count);

    public bool IsLocked(int slot) => runeSlots[slot - 1].lcok.ActiveSelf;

    public RuneSlotPos SlotPosition(int slot)
    {
        var position = runeSlots[slot - 1].Transform.Position;
        return new RuneSlotPos(slot, new Vector2(position.X, position.Y));
    }

    /// <summary>
    /// Returns why a rune can't go into a slot, or null. A higher level may replace a rune of the same kind even when no more of them are
    /// allowed.
    /// </summary>
    private string? RejectionReason(Rune rune, int slot)
    {
        if (IsLocked(slot)) return "符文槽未解锁";
        if (CheckRune(rune)) return null;
        if (Profile.GetEquipedRuneByRunePos(slot) is not { } equippedRune || equippedRune.runeId != rune.runeId) return TooManyMessage;
        if (RunePlacing.EquippedOfKind(rune, lockObj.Count).Count > RunePlacing.MaxEquipped(rune.stars)) return TooManyMessage;
        return rune.stars == 4 && equippedRune.level >= rune.level ? "符文等级低于装备等级" : null;
    }

    private static void PlaceRune(RuneStoreItem item, int slot)
    {
        item.SetDragEquiped(slot);
        SoundManager.Play("rune.set");
    }
}
