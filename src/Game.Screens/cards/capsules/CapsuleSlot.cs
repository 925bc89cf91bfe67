namespace Game.Screens;

/// <summary>One of a hero's six capsule slots. The level of the hero's gene unlocks them.</summary>
public sealed class CapsuleSlot : Component
{
    public SceneObject obj_lock;
    public CapsuleItem capsuleItem;
    public Text? txt_unlock;
    /// <summary>Shown when the slot is empty and there is a capsule for it.</summary>
    public SceneObject? obj_red;

    public int slotId { get; private set; }
    public int unlockLv { get; private set; }
    public int playerId { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private int Stage => unlockLv / GeneSteps.StepsPerStage + 1;

    public void Init(int id, int unlockLv)
    {
        slotId = id;
        this.unlockLv = unlockLv;
        txt_unlock?.Object.Hide();
        playerId = (int)Profile.CurPlayerId;
        RefrehSuo();
        RefreshSlot();
    }

    public void RefrehSuo()
    {
        var isOwned = Store.GetItemCount(playerId) > 0;
        var isOpen = isOwned && Store.GetItemLevel(Profile.GetGeneIdByPlayer(playerId)) >= unlockLv;
        obj_lock.SetActive(!isOpen);
        if (!isOwned || isOpen || txt_unlock == null) return;
        txt_unlock.Object.Show();
        txt_unlock.text = Language.Of("{0}阶解锁", Stage);
    }

    public void RefreshSlot()
    {
        var equippedCapsule = Profile.GetEquipedCapsuleByPos(playerId, slotId);
        capsuleItem.Object.SetActive(equippedCapsule != null);
        if (equippedCapsule != null) capsuleItem.Init(equippedCapsule.id, equippedCapsule.index, slotId);
        obj_red?.SetActive(!obj_lock.ActiveSelf && equippedCapsule == null && Profile.GetUnusedCapsule().Count > 0);
    }

    public void OnClickSlot()
    {
        if (!obj_lock.ActiveSelf) SelectCapsulePanel.Show(Transform.Position, slotId);
        else Tip.Show(Store.GetItemCount(playerId) > 0 ? Language.Of("基因达到{0}阶解锁", Stage) : "人物未解锁");
    }
}
