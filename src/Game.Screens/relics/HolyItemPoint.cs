namespace Game.Screens;

/// <summary>A node of a relic: closed, open, or lit with a level. At level 5 it opens the nodes behind it.</summary>
public sealed class HolyItemPoint : Component
{
    private static readonly Color UnlitColor = new(0.6f, 0.64f, 0.85f);
    private static readonly Color UnlitLineColor = new(0.56f, 0.65f, 0.94f, 0.25f);

    public int holyPointI;
    public HolyItemPoint[] nextHolyPoints = [];
    /// <summary>The lines to <see cref="nextHolyPoints"/>.</summary>
    public Image[] ways = [];
    public SceneObject holyPointInfo;
    public Text holyPointAttr;
    public SceneObject holyPointLvObj;
    public Text holyPointLevel;
    public Image holyPointIcon;
    public SceneObject obj_lit;
    public SceneObject obj_select;
    /// <summary>Marks an open node that has no level yet.</summary>
    public SceneObject tf_canUpLvEffect;

    public int holyPointId { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private static HolyUpgradePanel Panel => HolyUpgradePanel.Instance!;
    private int MaxLevel => UDataManager.GetValueById<UDataItem>(holyPointId)?.levelLimit ?? 0;

    public void Init()
    {
        holyPointId = Profile.GetHolyItemPointId(Panel.curHolyItem, holyPointI);
        holyPointInfo.Hide();
        obj_select.Hide();
        Refresh();
    }

    public void Refresh()
    {
        var isOpen = Store.GetItemCount(holyPointId) > 0;
        var level = Store.GetItemLevel(holyPointId);
        var isLit = isOpen && level > 0;
        holyPointIcon.color = isLit ? Color.White : UnlitColor;
        holyPointLvObj.SetActive(isLit);
        obj_lit.SetActive(isLit);
        holyPointLevel.text = $"{Texts.Of(level)}/{Texts.Of(MaxLevel)}";
        tf_canUpLvEffect.SetActive(isOpen && !isLit);
        foreach (var line in ways) line.color = isLit && level >= Relic.LevelToOpenNext ? Palette.Gold : UnlitLineColor;
    }

    public void OnClickHolyPoint()
    {
        if (Store.GetItemCount(holyPointId) <= 0)
        {
            Tip.Show("前一个节点需要升到5级");
            return;
        }
        var level = Store.GetItemLevel(holyPointId);
        if (level >= MaxLevel)
        {
            var wasUpgradable = Relic.UpgradableNodes(Panel.curHolyItem).Remove(holyPointId);
            if (wasUpgradable) Profile.SaveCanUpLvHolyPointId();
        }
        Panel.SelectNode(this, level < MaxLevel);
        Panel.HideOtherHolyPointInfo();
        // Its text overlaps the neighbours, so it is drawn last.
        Transform.SetAsLastSibling();
        holyPointInfo.SetActive(level > 0);
        obj_select.Show();
        holyPointAttr.text = string.Concat(Profile.GetHolyPointAttrString(Profile.GetHolyPointAttrs(holyPointId)).Select(line => line + "\n"));
    }
}
