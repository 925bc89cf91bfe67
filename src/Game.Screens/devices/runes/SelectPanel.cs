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
    private RunePanle Page => GetInParents<RunePanle>(true)!;
    private int Slots => Page.lockObj.Count;

    public void Init(Rune rune, Color curColor)
    {
        Show(rune);
        txt_Name.color = curColor;
        equipBtn.Show();
        var slot = FindSlot(rune).Slot;
        // A rune of another kind may add less power, even with more stars.
        NextButton.Highlight(equipBtn, slot > 0, isRisky: Profile.GetEquipedRuneByRunePos(slot) is { } worn && worn.runeId != rune.runeId);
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

    public void CheckRedPoint(Rune runes) => obj_Redpoint.SetActive(runes.num >= RuneMaking.RunesPerUpgrade && runes.level < runes.maxlevel);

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
        ShowChange();
    }

    public void OnClickEquipBtn()
    {
        if (rune is { num: > 0 }) EquipOrExplain(FindSlot(rune));
        ShowChange();
    }

    /// <summary>Returns the runes in the given slots, the strongest first.</summary>
    public List<Rune> CheckRune(List<RuneSlotPos> runeSelslotPosLst)
        => runeSelslotPosLst.Select(slot => Profile.GetEquipedRuneByRunePos(slot.runeSlotIndex)).OfType<Rune>()
            .OrderByDescending(worn => worn.stars).ThenByDescending(worn => worn.level).ToList();

    /// <summary>Replaces an equipped rune with the selected one, if that is stronger.</summary>
    public void CheckHighRune(Rune equiprune) => EquipOrExplain(SlotOfWeaker(equiprune, rune!));

    /// <summary>Finds the slot of the selected place that a rune can take. Without one, the slot is 0, usually with a reason for the player.</summary>
    private (int Slot, string? Refusal) FindSlot(Rune rune)
    {
        var place = Page.runeItems[Page.curSelectEquipIndex].SlotID.Order().ToList();
        var free = place.FindAll(slot => !Profile.IsSlotEquipRune(slot));
        var open = free.FindAll(slot => !Page.IsLocked(slot));
        runeSelSlotPosLst = [.. open.Concat(place.Except(free)).Select(Page.Where)];
        var worn = CheckRune(runeSelSlotPosLst);
        if (RunePlacing.IsFull(rune, Slots))
        {
            // No more runes of this kind are allowed, but a higher level may replace a lower one.
            var lower = rune.stars == 4 && free.Count == 0 ? null : worn.Find(other => other.runeId == rune.runeId && other.level < rune.level);
            return lower != null ? (lower.runeSlot, null) : (0, rune.stars == 4 || free.Count > 0 ? TooManyMessage : null);
        }
        if (open.Count > 0) return (open[0], null);
        return worn.Count > 0 ? SlotOfWeaker(worn[^1], rune) : (0, "符文槽未解锁");
    }

    private static (int Slot, string? Refusal) SlotOfWeaker(Rune worn, Rune rune)
        => (rune.stars, rune.level).CompareTo((worn.stars, worn.level)) > 0 ? (worn.runeSlot, null) : (0, TooManyMessage);

    private void EquipOrExplain((int Slot, string? Refusal) found)
    {
        if (found.Refusal != null) Tip.Show(found.Refusal);
        else if (found.Slot > 0 && RunePlacing.Put(curPlayerId, rune!, found.Slot)) SoundManager.Play("rune.set");
    }

    private void ShowChange()
    {
        ShowFigurePanel.ShowFightValue((int)Profile.CurPlayerId, 0);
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
