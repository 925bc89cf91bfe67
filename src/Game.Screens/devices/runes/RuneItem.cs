namespace Game.Screens;

/// <summary>An item on the wheel: one part of the equipment, with small pictures of the runes in its slots.</summary>
public sealed class RuneItem : Component, IPointerClick
{
    public int EquipIndex;
    /// <summary>The ids of its slots, in the order of the large slots.</summary>
    public List<int> SlotID = [];
    /// <summary>A slot is locked as long as its marker is active.</summary>
    public List<SceneObject> slotObj = [];
    public List<Image> runeImage = [];
    /// <summary>The visible lock for each marker.</summary>
    public List<SceneObject> locks = [];
    public SceneObject point;
    public Image curImg;

    public RuneSlideControll slide => GetInParents<RuneSlideControll>(withHidden: true)!;

    private static DataManager Profile => DataManager.Instance;

    public void Init()
    {
        for (var i = 0; i < SlotID.Count; i++)
        {
            var rune = Profile.GetEquipedRuneByRunePos(SlotID[i]);
            runeImage[i].Object.SetActive(rune != null);
            if (rune != null) ImageUtil.SetSprite(runeImage[i], UDataManager.GetValueById<UDataItem>(rune.runeId)?.icon ?? "");
            locks[i].SetActive(slotObj[i].ActiveSelf);
        }
        CheckRedPoint();
    }

    public void CheckRedPoint() => point.SetActive(IsHaveEmptySlot());

    public bool IsHaveEmptySlot()
    {
        var emptySlots = SlotID.Where((slot, i) => !slotObj[i].ActiveSelf && !Profile.IsSlotEquipRune(slot));
        return emptySlots.Any() && Profile.GetUnusedRunes().Count > 0;
    }

    public void OnPointerClick(PointerData data) => OnClickChoose();

    /// <summary>Turns the wheel to this item.</summary>
    public void OnClickChoose()
    {
        SoundManager.self.SetEffectAC(SoundManager.self.click);
        slide.SelectEquip(EquipIndex);
    }
}
