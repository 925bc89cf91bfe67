using System.Collections;

namespace Game.Screens;

/// <summary>A hero's icon in the list from which a line-up is chosen.</summary>
public sealed class UIRoleHeadIconItem : Component
{
    private static readonly Color UnownedTint = new(0.4f, 0.42f, 0.5f);

    public Image img_headIcon;
    public Image? img_cbas;
    public Text? txt_name;
    public Image? img_lmrtype;
    public SceneObject? lockObj;
    /// <summary>Marks a hero who can be tried for free today.</summary>
    public SceneObject? freeObj;
    public SceneObject obj_selectedHighLight;
    public GuideInfo guideEquip;
    /// <summary>Marks the suggested hero, and shows the key that selects that hero. Lists that stay open have none.</summary>
    public SceneObject? obj_proposed;

    /// <summary>The hero's slot in the roster.</summary>
    public int index { get; private set; }
    public int id { get; private set; }
    public UDataItem? item { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private IHeroChoice HeroChoice => GetInParents<IHeroChoice>(withHidden: true)!;
    private bool IsOwned => UDataSupport.Instance.GetItemCount(id) > 0;
    private bool NeedsHint
        => HeroChoice.List != null && id == Profile.GetGuideEquipRoleId() && !LineUp.IsPickTaught;

    public void Init(int index, bool isNew)
    {
        if (isNew) ShowHero(index);
        obj_selectedHighLight.SetActive(HeroChoice.IsSelected(id));
        if (!NeedsHint) return;
        HeroChoice.List!.HorizontalPosition = 0;
        RestartRoutine(nameof(GuideSelectRole));
    }

    public void OnClickToSelectRole()
    {
        if (!IsOwned && !HeroChoice.IsOnTrial(id))
        {
            Tip.Show("当前角色尚未拥有");
            return;
        }
        Profile.curPlayerI = index;
        HeroChoice.SelectHero(id);
    }

    /// <summary>Selects a hero for a trial. Unlike <see cref="OnClickToSelectRole"/>, it doesn't change the current hero.</summary>
    public void OnClickRole()
    {
        if (IsOwned)
        {
            HeroChoice.SelectHero(id);
        }
        else
        {
            Tip.Show("角色未拥有");
            HeroChoice.Close();
        }
    }

    /// <summary>Shows all heroes; the list is created when it is first opened. The space bar selects the best hero for the slot.</summary>
    public static void ShowAll(UIRoleHeadIconItem template, Transform parent, List<UIRoleHeadIconItem> list)
    {
        if (list.Count == 0)
        {
            CreateIcons(template, parent, list);
        }
        else
        {
            for (var i = 0; i < list.Count; i++) list[i].Init(i, isNew: false);
        }
        // For the second slot, the hero of the tutorial comes first.
        var suggested = Profile.curPlayerIndex > 0 ? list.Find(static icon => icon.NeedsHint) : null;
        suggested ??= list
            .Where(static icon => (icon.IsOwned || icon.HeroChoice.IsOnTrial(icon.id)) && !icon.HeroChoice.IsInOtherSlot(icon.id))
            .MaxBy(static icon => (icon.IsOwned, Profile.GetPower(icon.id)));
        foreach (var icon in list) icon.obj_proposed?.SetActive(icon == suggested);
    }

    /// <summary>Creates the icons: owned heroes first, starting with the best, then those on trial.</summary>
    private static void CreateIcons(UIRoleHeadIconItem template, Transform parent, List<UIRoleHeadIconItem> list)
    {
        for (var slot = 0; slot < Profile._savePlayers.Length; slot++)
        {
            var icon = template.Object.Copy(parent).Get<UIRoleHeadIconItem>()!;
            icon.Object.Show();
            icon.Init(slot, isNew: true);
            if (icon.HeroChoice.IsOnTrial(icon.id)) icon.Transform.SetAsFirstSibling();
            list.Add(icon);
        }
        var ownedIcons = list.Where(static icon => icon.IsOwned).OrderBy(static icon => UDataSupport.Instance.GetPlayerQuality(icon.id));
        foreach (var icon in ownedIcons) icon.Transform.SetAsFirstSibling();
    }

    /// <summary>Moves the second hero to the front of the list, and points at the icon.</summary>
    public IEnumerator GuideSelectRole()
    {
        yield return Wait.FrameEnd;
        // The list has been sorted by now.
        Transform.SetAsFirstSibling();
        yield return Wait.FrameEnd;
        Hint.Show(guideEquip);
    }

    private void ShowHero(int index)
    {
        this.index = index;
        id = (int)Profile.GetPlayerItemId(index);
        item = UDataManager.GetValueById<UDataItem>(id);
        ImageUtil.SetSprite(img_headIcon, HeroBadge.InSkin(item?.icon ?? "", id));
        img_headIcon.color = IsOwned ? Color.White : UnownedTint;
        if (img_cbas != null) HeroBadge.Show(img_cbas, id);
        if (txt_name != null) txt_name.text = item?.name ?? "";
        if (img_lmrtype != null) ImageUtil.SetSprite(img_lmrtype, PictureNames.HeroClass(item?.roleType));
        var isOnTrial = HeroChoice.IsOnTrial(id);
        lockObj?.SetActive(!IsOwned && !isOnTrial);
        freeObj?.SetActive(isOnTrial);
    }
}
