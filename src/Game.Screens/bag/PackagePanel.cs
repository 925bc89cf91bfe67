namespace Game.Screens;

/// <summary>
/// The bag, with tabs for pieces ("Sp"), materials including boxes and capsules ("Cl"), and devices ("Zb"). The selected item of the open
/// tab is shown with its details and actions.
/// </summary>
public sealed partial class PackagePanel : UPanelBase<PackagePanel>
{
    /// <summary>A tab: its mark, its page with the list, the details beside it, and what differs from tab to tab.</summary>
    /// <param name="FillList">Fills the list and selects an item.</param>
    /// <param name="GetSelectedItemId">The selected item, 0 for none.</param>
    /// <param name="OpenSource">Opens the screen where more of the selected item can be got.</param>
    private sealed record BagTab(
        SceneObject Highlight, SceneObject Page, SceneObject Info, Action FillList, Func<int> GetSelectedItemId, Action OpenSource);

    /// <summary>The minimum number of cells in each list, filled or empty.</summary>
    private const int spKuangNum = 20, clKuang = 20, zbKuang = 20;

    public SceneObject obj_Sp;
    public SceneObject obj_Cl;
    public SceneObject obj_Zb;
    /// <summary>The pages of the tabs; only that of the open tab is visible.</summary>
    public SceneObject spPanel;
    public SceneObject clPanel;
    public SceneObject zbPanel;
    public Transform spParent;
    public Transform clParent;
    public Transform zbParent;
    public PackageItemSP spItem;
    public PackageItemCL clItem;
    public PackageItemZB zbItem;
    /// <summary>Further items on the pieces tab, besides the pieces of heroes and cards.</summary>
    public int[] spItems = [];
    public int[] clItems = [];

    public List<PackageItemSP> spLst { get; } = [];
    public List<PackageItemCL> clLst { get; } = [];
    public List<PackageItemZB> zbLst { get; } = [];
    public int playerId { get; private set; }

    /// <summary>Tabs whose lists are out of date; each is refilled when it is opened.</summary>
    private readonly HashSet<BagTab> outdatedTabs = [];
    private BagTab[] tabs = [];

    private BagTab ActiveTab => Array.Find(tabs, static tab => tab.Page.ActiveSelf)!;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static void Show()
    {
        Open().Init();
        CurrencyPanel.Show();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        sellPanel.Object.Hide();
        outdatedTabs.UnionWith(tabs);
        FillOpenTab();
    }

    /// <summary>Refreshes the materials after one item of a stack was used; the stack stays selected.</summary>
    public void RefreshRuneSp()
    {
        FillMaterials(selectClItemId);
        ShowActions();
    }

    public void OnClickToShowSp() => ShowTab(spPanel);
    public void OnClickToShowCl() => ShowTab(clPanel);
    public void OnClickToShowZB() => ShowTab(zbPanel);

    public void HideAllSPSelectObj() => spLst.ForEach(item => item.selectObj.Hide());
    public void HideAllCLSelectObj() => clLst.ForEach(item => item.selectObj.Hide());
    /// <summary>Cells that have never been in sight have no mark yet.</summary>
    public void HideAllZBSelectObj() => zbLst.FindAll(static item => !item.Object.IsOutline).ForEach(static item => item.selectObj.Hide());

    public override void OnReturn() => Show();

    public override void OnClose()
    {
        if (sellPanel.Object.ActiveSelf) sellPanel.OnClickClose();
        else GoBack();
    }

    protected override void _Awake() => tabs =
    [
        new(obj_Sp, spPanel, spInfo, FillPieces, () => selectSpItemId, () => GoToPieceSource(selectSpItemId)),
        new(obj_Cl, clPanel, clInfo, () => FillMaterials(0), () => selectClItemId, () => GoToMaterialSource(selectClItemId)),
        new(obj_Zb, zbPanel, zbInfo, FillDevices, () => selectZbItemId, GoToStory),
    ];

    protected override void _OnEnable()
    {
        foreach (var tab in tabs) tab.Page.GetInChildren<ScrollView>(withHidden: true)!.VerticalPosition = 1;
    }

    private void ShowTab(SceneObject page)
    {
        if (page.ActiveSelf) return;
        SoundManager.self.SetEffectAC(SoundManager.self.leftRightSwitch);
        foreach (var tab in tabs)
        {
            foreach (var part in (SceneObject[])[tab.Highlight, tab.Page, tab.Info]) part.SetActive(tab.Page == page);
        }
        FillOpenTab();
    }

    private void FillOpenTab()
    {
        if (outdatedTabs.Remove(ActiveTab)) ActiveTab.FillList();
        ShowActions();
    }

    private void FillPieces()
    {
        List<int> pieces = [.. Profile.GetRolePiece(), .. Profile.GetCardPiece().Select(piece => piece.cardPieceId), .. spItems.Where(IsOwned)];
        FillCells(spLst, spItem, spParent, pieces, spKuangNum, (item, piece) => item.Init(piece));
        ShowPartsOrEmpty(pieces.Count > 0, spHideWhenEmpty, spEmpty);
        if (pieces.Count > 0)
        {
            spLst[0].ShowDetail();
            return;
        }
        selectSpItemId = 0;
        composeNumText.text = "";
        composeBtn.Get<Image>()!.color = DisabledTint;
    }

    /// <summary>Selects the given item if the player still has it, or else the first one.</summary>
    private void FillMaterials(int selectedId)
    {
        List<(int Id, Capsule? Capsule)> materials =
        [
            .. clItems.Where(IsOwned).Select(id => (id, (Capsule?)null)),
            .. Profile.GetUnusedCapsule().Select(capsule => (capsule.id, (Capsule?)capsule)),
        ];
        FillCells(clLst, clItem, clParent, materials, clKuang, (item, material) =>
        {
            if (material.Capsule != null) item.Init(material.Capsule);
            else item.Init(material.Id);
        });
        ShowPartsOrEmpty(materials.Count > 0, clHideWhenEmpty, clEmpty);
        if (materials.Count == 0)
        {
            selectClItemId = 0;
            selectCapsule = null;
            return;
        }
        var selectedIndex = materials.FindIndex(material => material.Id == selectedId);
        clLst[Math.Max(selectedIndex, 0)].ShowDetail();
    }

    private void FillDevices()
    {
        playerId = (int)Profile.CurPlayerId;
        var devices = Profile.GetUnusedDevices(playerId);
        var cellIndices = Enumerable.Range(0, Math.Max(devices.Count, zbKuang));
        zbLst.Fill(zbItem, zbParent, cellIndices, (cell, i) => cell.SetDevice(devices.ElementAtOrDefault(i)));
        ShowPartsOrEmpty(devices.Count > 0, zbHideWhenEmpty, zbEmpty);
        if (devices.Count > 0)
        {
            zbLst[0].ShowDetail();
            return;
        }
        selectZbItemId = 0;
        device = null;
    }

    private static bool IsOwned(int itemId) => Store.GetItemCount(itemId) > 0;

    private static void FillCells<TItem, T>(
        List<TItem> cells, TItem template, Transform parent, List<T> items, int minCells, Action<TItem, T> showItem) where TItem : PackageItem
        => cells.Fill(template, parent, Enumerable.Range(0, Math.Max(items.Count, minCells)), (cell, i) =>
        {
            if (i < items.Count) showItem(cell, items[i]);
            else cell.Init();
        });

    private static void ShowPartsOrEmpty(bool hasItems, SceneObject[] parts, SceneObject emptyHint)
    {
        foreach (var part in parts) part.SetActive(hasItems);
        emptyHint.SetActive(!hasItems);
    }
}
