namespace Game.Screens;

/// <summary>A capsule, or a stack of equal ones. A tap equips it if it is offered for a slot, and otherwise opens its details.</summary>
public sealed class CapsuleItem : Component
{
    private const string PriceErrorMessage = "配置出错";

    /// <summary>The questions for one, two and three kinds of materials.</summary>
    private static readonly string[] Questions =
    [
        "是否消耗{0}个{1}升级胶囊?", "是否消耗{0}个{1}和{2}个{3}升级胶囊?", "是否消耗{0}个{1}、{2}个{3}和{4}个{5}升级胶囊?",
    ];

    public Image img_capsuleIcon;
    /// <summary>The background, which depends on the quality.</summary>
    public Image? img_ground;
    public Text? txt_Lv;
    public Text? txt_num;
    public Text? txt_name;
    public Text? txt_shuxing;
    public SceneObject[] obj_stars = [];
    public CapsuleDetailInfo? detailInfo;
    public SceneObject? obj_select;
    /// <summary>Shown in the laboratory when the capsule can be made.</summary>
    public SceneObject? obj_redPoint;

    public int capsuleId { get; private set; }
    /// <summary>The capsules of the stack; actions apply to the first one.</summary>
    public List<int> index { get; private set; } = [];
    public int level { get; private set; }
    /// <summary>The slot for which the capsule is offered.</summary>
    public int equipPos { get; private set; } = -1;
    public UDataItem? capsuleItem { get; private set; }
    public bool isSelectCapsuleEquip { get; private set; }
    public int playerId { get; private set; }
    public List<RewardAttr> needMaterial { get; private set; } = [];

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private ICapsuleList? CapsuleList => GetInParents<ICapsuleList>(withHidden: true);

    /// <summary>Shows a capsule: with its small icon or, with <paramref name="usesMainIcon"/>, its main one.</summary>
    public void Init(int capsuleId, int index, int slot = -1, bool isSelectCapsuleEquip = false, bool usesMainIcon = false)
    {
        this.capsuleId = capsuleId;
        this.index = [index];
        equipPos = slot;
        this.isSelectCapsuleEquip = isSelectCapsuleEquip;
        capsuleItem = UDataManager.GetValueById<UDataItem>(capsuleId);
        ImageUtil.SetSprite(img_capsuleIcon, (usesMainIcon ? capsuleItem?.icon : capsuleItem?.smallIcon) ?? "");
        if (img_ground != null) ImageUtil.SetSprite(img_ground, "cell_" + Texts.Of(capsuleItem?.stars ?? 0));
        playerId = (int)Profile.CurPlayerId;
        level = Store.GetCapsuleLevel(capsuleId, index);
        if (txt_name != null) txt_name.text = capsuleItem?.name ?? "";
        if (txt_Lv != null) txt_Lv.text = Texts.Of(level);
        if (txt_num != null) txt_num.text = "";
        if (txt_shuxing != null) txt_shuxing.text = CapsuleWords.Of(capsuleId, level);
        for (var i = 0; i < obj_stars.Length; i++) obj_stars[i].SetActive(i < (capsuleItem?.stars ?? 0));
        HideDetail();
        obj_select?.SetActive(CapsuleList?.SelectedCapsuleId == capsuleId);
        obj_redPoint?.SetActive(CheckCompose(new Capsule(capsuleId, index, slot).synthesisMaterial));
    }

    public void AddCapsuleNum(int copyIndex)
    {
        Object.Show();
        if (txt_num == null) return;
        index.Add(copyIndex);
        ShowCount();
    }

    public void SubCapsuleNum(int copyIndex)
    {
        if (txt_num == null) Object.Hide();
        else if (index.Remove(copyIndex) && index.Count > 0) ShowCount();
    }

    public bool CheckCompose(List<RewardAttr> useItem) => CapsuleMaking.Missing(useItem) == null;

    public void OnClick()
    {
        SoundManager.self.SetEffectAC(SoundManager.self.selectSound);
        if (isSelectCapsuleEquip)
        {
            Profile.SetCapsuleEquiped(playerId, capsuleId, index[0], equipPos);
            ShowFigurePanel.ShowFightValue(playerId, prePower: 0);
            return;
        }
        CapsuleList?.CloseDetails();
        ShowDetail();
    }

    /// <summary>In the laboratory: shows which materials the capsule takes.</summary>
    public void OnClickShow() => CapsuleList!.SelectCapsule(capsuleId);

    public void HideDetail()
    {
        obj_select?.Hide();
        detailInfo?.Object.Hide();
    }

    public void OnClickUnEquip()
    {
        Profile.SetCapsuleUnEquiped(playerId, capsuleId, index.FirstOrDefault());
        ShowFigurePanel.ShowFightValue(playerId, prePower: 0);
    }

    public void OnClickUp()
    {
        if (level >= (capsuleItem?.levelLimit ?? 0)) Tip.Show("已满级");
        else CheckSelect();
    }

    public void CheckSelect()
    {
        Profile.upgradeCapsule = new Capsule(capsuleId, index[0], pos: -1);
        needMaterial = Profile.upgradeCapsule.upgardeMaterial;
        PushPanel.Offer(CheckUse(needMaterial), "确定", ConfirmUpgrade, staysOpen: true);
    }

    public string CheckUse(List<RewardAttr> useItem)
    {
        var groups = useItem.GroupBy(material => material.itemId).ToList();
        if (groups.Count < 1 || groups.Count > Questions.Length) return PriceErrorMessage;
        object[] arguments =
        [
            .. groups.SelectMany(group => (object[])[group.Sum(material => material.num), Language.Of(Store.GetItemName(group.Key))]),
        ];
        return Language.Of(Questions[groups.Count - 1], arguments);
    }

    public void CapsuleUpLv(int index)
    {
        var isDetailOpen = detailInfo?.Object.ActiveSelf == true;
        foreach (var material in needMaterial) Store.UseItemCount(material.itemId, material.num);
        Store.UpgradeCapsuleLv(capsuleId, index, level + 1);
        UPanelManager.Instance!.HidePanel<PushPanel>(isDestoryOnHide: true);
        UGameEventDispatcher.dispatcherEvent(this, new CapsuleUpLvEvent(isUp: true));
        // Keep the details open, so that the player can upgrade again.
        if (isDetailOpen) ShowDetail();
        Tip.Show("升级成功", UPanelManager.UpgradeSound);
        ShowFigurePanel.ShowFightValue(playerId, prePower: 0);
    }

    private void ShowDetail()
    {
        obj_select?.Show();
        if (detailInfo == null) return;
        // Keep the neighbours from covering the details.
        Transform.Parent?.SetAsLastSibling();
        detailInfo.Object.Show();
        detailInfo.Refresh(capsuleId, index[0]);
        ScreenBounds.Clamp(detailInfo.Transform);
    }

    private void ConfirmUpgrade()
    {
        // Without a valid price, upgrade nothing rather than for free.
        if (CheckUse(needMaterial) == PriceErrorMessage) return;
        var missing = MissingMaterial.Of(needMaterial.Select(material => new UInternalItem(material.itemId, material.num)));
        if (missing != null) MissingMaterial.Report(missing);
        else CapsuleUpLv(index[0]);
    }

    private void ShowCount() => txt_num!.text = index.Count > 1 ? "x" + Texts.Of(index.Count) : "";
}
