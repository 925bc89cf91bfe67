using System.Numerics;

namespace Game.Screens;

/// <summary>One of the three large slots of the selected part of the equipment: with a rune, empty or locked.</summary>
public sealed class RuneSlot : Component
{
    private const float FlashSeconds = 0.35f;

    public int SlotIndex;
    public Image runeImg;
    public SceneObject lcok;
    public Text lockTxt;
    public SceneObject obj_select;
    /// <summary>The frame, which depends on the stars of the rune.</summary>
    public Image frame;
    public SceneObject obj_empty;
    /// <summary>The line from the wheel to an unlocked slot.</summary>
    public SceneObject? obj_thread;
    public Image flash;

    public int SlotId { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    private (int Slot, Rune? Rune) lastShown;

    public void Init(RuneItem runeItem)
    {
        SlotId = runeItem.SlotID[SlotIndex];
        var isLocked = runeItem.slotObj[SlotIndex].ActiveSelf;
        var rune = isLocked ? null : Profile.GetEquipedRuneByRunePos(SlotId);
        lcok.SetActive(isLocked);
        lockTxt.Object.SetActive(isLocked);
        lockTxt.text = Language.Of("{0}级解锁", CardSlotManager.Instance!.runeunLockLevel[SlotId - 1]);
        runeImg.Object.SetActive(rune != null);
        obj_empty.SetActive(!isLocked && rune == null);
        obj_thread?.SetActive(!isLocked);
        frame.Object.SetActive(!isLocked);
        var emptyFrame = Profile.GetUnusedRunes().Count > 0 ? "rune_slot_on" : "rune_slot";
        ImageUtil.SetSprite(frame, rune != null ? "rune_frame_" + Texts.Of(rune.stars) : emptyFrame);
        if (rune != null) ImageUtil.SetSprite(runeImg, LargePicture(rune));
        if (rune != null && lastShown.Slot == SlotId && lastShown.Rune != rune) Flash();
        lastShown = (SlotId, rune);
    }

    public void OnClickToShowDetail()
    {
        SoundManager.self.SetEffectAC(SoundManager.self.click);
        if (lcok.ActiveSelf)
        {
            Tip.Show(lockTxt.text);
        }
        else if (Profile.GetEquipedRuneByRunePos(SlotId) is not { } rune)
        {
            Tip.Show("请选择符文镶嵌");
        }
        else
        {
            var page = GetInParents<RunePanle>(withHidden: true)!;
            page.HideMarks();
            obj_select.Show();
            page.ShowEquipped(rune);
        }
    }

    /// <summary>Returns the name of the rune's large picture, which matches that of its icon.</summary>
    private static string LargePicture(Rune rune)
        => (UDataManager.GetValueById<UDataItem>(rune.runeId)?.icon ?? "").Replace("rune_", "rune_large_");

    private void Flash()
    {
        Tween.KillAll(flash.Transform);
        flash.Object.Show();
        flash.Transform.LocalScale = new Vector3(0.7f, 0.7f, 1);
        flash.color = Color.White;
        Tween.Scale(flash.Transform, new Vector3(1.25f, 1.25f, 1), FlashSeconds).Eased(Ease.OutCubic);
        Tween.Fade(flash, 0, FlashSeconds).OnDone(flash.Object.Hide);
    }
}
