namespace Game.Screens;

/// <summary>The heroes of the final challenge: which one is selected, how much health each has left, and who has fallen.</summary>
public sealed class FinalChallengeTeam : Component, IHeroChoice
{
    private const float StonesXInBattle = -90;

    public UIRoleHeadIconItem item;
    public Transform itemParent;
    public UIModelItem hero;
    public Text txt_name;
    public Image img_rank;
    public Image img_type;
    /// <summary>Beside the currencies; during a fight, when those are hidden, in their corner.</summary>
    public OwnedItemCount stones;

    /// <summary>Called after each refresh: another hero may be selected, or a fallen one revived.</summary>
    public Action? onRefreshed { get; set; }

    private readonly List<UIRoleHeadIconItem> itemLst = [];

    private static DataManager Profile => DataManager.Instance;

    ScrollView? IHeroChoice.List => null;

    public bool IsSelected(int hero) => hero == Profile.FinalChallengeRoleId;

    public void SelectHero(int hero)
    {
        if (Profile.RivalPlayerList.Contains(hero)) SoundManager.Play("mountain.stone");
        Profile.FinalChallengeRoleId = hero;
        Refresh();
    }

    public void Refresh()
    {
        UIRoleHeadIconItem.ShowAll(item, itemParent, itemLst);
        foreach (var icon in itemLst) icon.Get<FinalChallengeHeadIcon>()!.Refresh(icon.id);
        if (Profile.isGaming) stones.Rect!.AnchoredPosition = stones.Rect.AnchoredPosition with { X = StonesXInBattle };
        var id = Profile.FinalChallengeRoleId;
        hero.ShowUIModel(id, index: -1, async: false);
        txt_name.text = UDataSupport.Instance.GetItemName(id);
        HeroBadge.Show(img_rank, id);
        ImageUtil.SetSprite(img_type, PictureNames.HeroClass(UDataManager.GetValueById<UDataItem>(id)?.roleType));
        onRefreshed?.Invoke();
    }

    /// <summary>The screen below begins the new day first, in which nobody has fallen yet.</summary>
    protected override void OnEnabled() => StartRoutine(Midnight.Watch(Refresh));
}
