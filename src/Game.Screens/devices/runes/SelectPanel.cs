namespace Game.Screens;

/// <summary>The details of a rune, with buttons to equip or combine an unused one, and to remove one from its slot.</summary>
public sealed class SelectPanel : Component
{
    private const string TooManyMessage = "符文数目已达上限";

    public Text txt_Name;
    public Text txt_Level;
    public Text txt_Attri;
    public Text txt_descri;
    /// <summary>A picture for each kind.</summary>
    public List<SceneObject> kindImgObj = [];
    public SceneObject equipBtn;
    public SceneObject unistallBtn;
    public SceneObject synBtn;
    public SceneObject obj_Redpoint;
    public SceneObject obj_Hecheng;
    public CompoundPanel compoundPanel;

    public Rune? rune { get; private set; }
    public int curPlayerId { get; private set; }
    public List<RuneSlotPos> runeSelSlotPosLst { get; private set; } = [];

    private static DataManager Profile => DataManager.Instance;
    private RunePanle Page => GetInParents<RunePanle>(withHidden: true)!;
    private int SlotCount => Page.lockObj.Count;

    public void Init(Rune rune, Color curColor)
    {
        Show(rune);
        txt_Name.color = curColor;
        equipBtn.Show();
        var slot = FindSlot(rune).Slot;
        // A rune of another kind may add less power, even with more stars.
        var equippedRune = Profile.GetEquipedRuneByRunePos(slot);
        NextButton.Highlight(equipBtn, slot > 0, isRisky: equippedRune != null && equippedRune.runeId != rune.runeId);
        unistallBtn.Hide();
        synBtn.SetActive(rune.level < rune.maxlevel);
        CheckRedPoint(rune);
    }

    public void IniInfo(Rune rune)
    {
        Show(rune);
        txt_Name.color = Page.ColorOf(rune.stars) ?? txt_Name.color;
        equipBtn.Hide();
        synBtn.Hide();
        unistallBtn.Show();
    }

    public void CheckRedPoint(Rune rune) => obj_Redpoint.SetActive(rune.num >= RuneMaking.RunesPerUpgrade && rune.level < rune.maxlevel);

    public void OnClickSynBtn()
    {
        if (rune == null || rune.num < RuneMaking.RunesPerUpgrade)
        {
            Tip.Show("符文数量不足");
            return;
        }
        obj_Hecheng.Show();
        compoundPanel.Init(rune);
    }

    public void OnClickUnistallBtn()
    {
        if (rune != null) Profile.SetRuneUnEquiped(curPlayerId, rune.runeId, rune.level, rune.runeSlot);
        RefreshAfterChange();
    }

    public void OnClickEquipBtn()
    {
        if (rune is { num: > 0 }) EquipOrExplain(FindSlot(rune));
        RefreshAfterChange();
    }

    /// <summary>Returns the runes in the given slots, the strongest first.</summary>
    public List<Rune> CheckRune(List<RuneSlotPos> runeSelslotPosLst)
        => runeSelslotPosLst.Select(slot => Profile.GetEquipedRuneByRunePos(slot.runeSlotIndex)).OfType<Rune>()
            .OrderByDescending(rune => rune.stars).ThenByDescending(rune => rune.level).ToList();

    /// <summary>Replaces an equipped rune with the selected one, if that is stronger.</summary>
    public void CheckHighRune(Rune equiprune) => EquipOrExplain(SlotIfWeaker(equiprune, rune!));

    /// <summary>
    /// Finds the slot that a rune can take in the selected part of the equipment. If there is none, the slot is 0, usually with a reason
    /// for the player.
    /// </summary>
    private (int Slot, string? Refusal) FindSlot(Rune rune)
    {
        var slotIds = Page.runeItems[Page.curSelectEquipIndex].SlotID.Order().ToList();
        var emptySlots = slotIds.FindAll(slot => !Profile.IsSlotEquipRune(slot));
        var unlockedSlots = emptySlots.FindAll(slot => !Page.IsLocked(slot));
        runeSelSlotPosLst = [.. unlockedSlots.Concat(slotIds.Except(emptySlots)).Select(Page.SlotPosition)];
        var equippedRunes = CheckRune(runeSelSlotPosLst);
        if (RunePlacing.IsFull(rune, SlotCount))
        {
            // No more runes of this kind are allowed, but a higher level may replace a lower one. A rune of four stars needs an empty slot too.
            var canReplace = rune.stars != 4 || emptySlots.Count > 0;
            var lowerRune = canReplace ? equippedRunes.Find(item => item.runeId == rune.runeId && item.level < rune.level) : null;
            if (lowerRune != null) return (lowerRune.runeSlot, null);
            return (0, rune.stars == 4 || emptySlots.Count > 0 ? TooManyMessage : null);
        }
        if (unlockedSlots.Count > 0) return (unlockedSlots[0], null);
        return equippedRunes.Count > 0 ? SlotIfWeaker(equippedRunes[^1], rune) : (0, "符文槽未解锁");
    }

    private static (int Slot, string? Refusal) SlotIfWeaker(Rune equippedRune, Rune rune)
        => (rune.stars, rune.level).CompareTo((equippedRune.stars, equippedRune.level)) > 0 ? (equippedRune.runeSlot, null) : (0, TooManyMessage);

    private void EquipOrExplain((int Slot, string? Refusal) target)
    {
        if (target.Refusal != null) Tip.Show(target.Refusal);
        else if (target.Slot > 0 && RunePlacing.Equip(curPlayerId, rune!, target.Slot)) SoundManager.Play("rune.set");
    }

    private void RefreshAfterChange()
    {
        ShowFigurePanel.ShowFightValue((int)Profile.CurPlayerId, prePower: 0);
        Page.RefreshPanel();
    }

    private void Show(Rune rune)
    {
        this.rune = rune;
        curPlayerId = Page.playerId;
        txt_Name.text = rune.runeName;
        txt_Level.text = Language.Label(Language.Of("等级："), Texts.Of(rune.level));
        txt_descri.text = rune.runeDescri;
        txt_Attri.text = RuneWords.Attr(rune);
        for (var i = 0; i < kindImgObj.Count; i++) kindImgObj[i].SetActive(i == rune.kindType);
    }
}
