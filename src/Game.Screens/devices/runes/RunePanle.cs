using System.Numerics;

namespace Game.Screens;

/// <summary>
/// The rune page, for all heroes together: each part of the equipment has three slots, and the unused runes are listed beside them.
/// </summary>
public sealed partial class RunePanle : Component
{
    private static readonly string[] Titles = ["头部符文属性", "胸部符文属性", "披风符文属性", "腿部符文属性", "武器符文属性", "饰品符文属性"];

    public RuneStoreItem runeStoreItem;
    public Transform tf_itemParent;
    /// <summary>The frames of the runes, indexed by the number of stars plus one.</summary>
    public string[] runeStoreItemKuang = [];
    /// <summary>The colors for the names of runes with three, four and five stars.</summary>
    public Color green = Color.White;
    public Color purple = Color.White;
    public Color yellow = Color.White;
    public RuneItem[] runeItems = [];
    /// <summary>All twelve items on the wheel, two for each part of the equipment.</summary>
    public RuneItem[] places = [];
    public List<SceneObject> lockObj = [];
    /// <summary>How near to a slot a rune has to be dropped, in world units.</summary>
    public float runeDragUnEquipedValue = 2;
    /// <summary>The large slot for each slot id, seen while its part of the equipment is selected.</summary>
    public List<RuneSlot> runeSlots = [];
    public List<Text> equipName = [];
    public Text curEquipName;
    public Text txt_name;
    public Image curImg;
    public List<RuneSlot> runeSlot = [];
    public Text[] txt_runeName = [];
    public Text[] txt_runeAdd = [];
    public GuideInfo guideOneKeyEquip;
    public Text txt_count;
    public SelectPanel detail;
    public SceneObject obj_empty;
    /// <summary>Holds the large slots. It opens with an animation for each newly selected part of the equipment.</summary>
    public SceneObject slotsOfPlace;

    public int playerId { get; private set; }
    public int curSelectEquipIndex { get; set; }
    public List<RuneStoreItem> runeStoreItemLst { get; } = [];
    public List<RuneSlotPos> runeSelSlotPosLst { get; private set; } = [];

    private int shownEquipIndex = -1;

    private static DataManager Profile => DataManager.Instance;
    private RuneItem SelectedRuneItem => runeItems[curSelectEquipIndex];

    public void Init()
    {
        playerId = (int)Profile.CurPlayerId;
        ShowFigurePanel.RefreshFightValue(playerId);
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        if (Profile.guideRune == RuneTutorial.EquipBest) Hint.Show(guideOneKeyEquip, () => Profile.guideRune = RuneTutorial.GoBack);
        curEquipName.text = equipName[curSelectEquipIndex].text;
        txt_name.text = GetRuneItemName(curSelectEquipIndex);
        curImg.sprite = SelectedRuneItem.curImg.sprite;
        playerId = (int)Profile.CurPlayerId;
        foreach (var slot in CardSlotManager.Instance!.GetEmptyUnlockRuneSlots(playerId, Profile.GetEmptyRuneSlot(lockObj.Count)))
        {
            if (slot <= lockObj.Count) lockObj[slot - 1].Hide();
        }
        RefreshRuneSlots();
        // The button in the rune's details depends on which slots are locked.
        RefreshRuneStore();
        if (shownEquipIndex != curSelectEquipIndex) AnimateSlots();
    }

    public void RefreshRuneStore()
    {
        var runes = Profile.GetUnusedRunes();
        runeStoreItemLst.Fill(runeStoreItem, tf_itemParent, runes, (item, rune) => item.Init(rune));
        txt_count.text = Texts.Of(runes.Sum(rune => rune.num));
        KeepSelection(runes);
        GetInParents<DevicesPanelNew>(withHidden: true)?.CheckRedPoint();
    }

    public void RefreshRuneSlots()
    {
        foreach (var wheelItem in places) wheelItem.Init();
        for (var i = 0; i < 3; i++) runeSlots[i].Init(SelectedRuneItem);
        for (var i = 0; i < runeSlot.Count; i++)
        {
            var rune = runeSlot[i].lcok.ActiveSelf ? null : Profile.GetEquipedRuneByRunePos(runeSlot[i].SlotId);
            txt_runeName[i].Object.SetActive(rune != null);
            txt_runeAdd[i].Object.SetActive(rune != null);
            if (rune == null) continue;
            txt_runeName[i].text = rune.runeName;
            txt_runeName[i].color = DevicesPanelNew.Instance!.GetColorByStar(rune.stars);
            txt_runeAdd[i].text = RuneWords.ColoredAttr(rune);
        }
    }

    public string GetRuneItemName(int index) => Titles.ElementAtOrDefault(index) ?? "";

    /// <summary>Returns the color for a number of stars, or null where the text keeps its color.</summary>
    public Color? ColorOf(int stars) => stars switch
    {
        3 => green,
        4 => purple,
        5 => yellow,
        _ => null,
    };

    /// <summary>Removes all selection marks, because only one rune is marked at a time.</summary>
    public void HideMarks()
    {
        foreach (var item in runeStoreItemLst) item.obj_select.Hide();
        foreach (var slot in runeSlot) slot.obj_select.Hide();
    }

    /// <summary>Shows the details of an equipped rune, also while there are no unused ones.</summary>
    public void ShowEquipped(Rune rune)
    {
        ShowDetail(isShown: true);
        detail.IniInfo(rune);
    }

    /// <summary>Closes the window over the page. Returns whether there was one.</summary>
    public bool TryCloseWindow()
    {
        var window = detail.compoundPanel;
        if (!window.Object.ActiveInTree) return false;
        window.OnClosePanel();
        return true;
    }

    public void OnClickToGetRunes() => BattleExit.OpenOutsideBattle(static () =>
    {
        UPanelManager.Instance!.HideFullScreens();
        SelectGameModePanel.Show();
    });

    protected override void OnEnabled() => this.Listen(RuneEndDragEvent.RUNE_END_DRAG_EVENT, RuneEndDragEventCall);

    /// <summary>Keeps the selected rune in the details while it is still visible; otherwise selects the best unused one.</summary>
    private void KeepSelection(List<Rune> runes)
    {
        var current = detail.rune;
        var isEquipped = current != null && SelectedRuneItem.SlotID.Contains(current.runeSlot)
            && Profile.GetEquipedRuneByRunePos(current.runeSlot) == current;
        if (!isEquipped) HideMarks();
        ShowDetail(isEquipped || runes.Count > 0);
        if (isEquipped || runes.Count == 0) return;
        var matchIndex = runes.FindIndex(rune => rune.runeId == current?.runeId && rune.level == current.level);
        runeStoreItemLst[Math.Max(matchIndex, 0)].Select();
    }

    /// <summary>Without a rune to show, the page tells where to get some.</summary>
    private void ShowDetail(bool isShown)
    {
        detail.Object.SetActive(isShown);
        obj_empty.SetActive(!isShown);
    }

    private void AnimateSlots()
    {
        shownEquipIndex = curSelectEquipIndex;
        var slotsTransform = slotsOfPlace.Transform;
        Tween.KillAll(slotsTransform);
        slotsTransform.LocalScale = new Vector3(0.9f, 0.9f, 1);
        Tween.Scale(slotsTransform, Vector3.One, 0.3f).Eased(Ease.OutBack).Unscaled();
        if (slotsOfPlace.Get<CanvasGroup>() is not { } canvasGroup) return;
        canvasGroup.alpha = 0;
        Tween.Fade(canvasGroup, 1, 0.2f).Unscaled();
    }
}
