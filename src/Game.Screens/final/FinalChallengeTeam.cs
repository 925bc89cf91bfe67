namespace Game.Screens;

/// <summary>The heroes of the climb: who goes on, what the day has left of each, and who has fallen.</summary>
public sealed class FinalChallengeTeam : Component, IHeroChoice
{
    private const float Corner = -90;

    public UIRoleHeadIconItem item;
    public Transform itemParent;
    public UIModelItem hero;
    public Text txt_name;
    public Image img_rank;
    public Image img_type;
    /// <summary>Beside the currencies. In a fight there are none, and it takes their corner.</summary>
    public HeldItem stones;

    /// <summary>Another one was chosen, or a fallen one is back.</summary>
    public Action? onShown { get; set; }

    private readonly List<UIRoleHeadIconItem> itemLst = [];

    private static DataManager Profile => DataManager.Instance;

    ScrollView? IHeroChoice.List => null;

    public bool IsChosen(int hero) => hero == Profile.FinalChallengeRoleId;

    public void Take(int hero)
    {
        if (Profile.RivalPlayerList.Contains(hero)) SoundManager.Play("mountain.stone");
        Profile.FinalChallengeRoleId = hero;
        Refresh();
    }

    public void Refresh()
    {
        UIRoleHeadIconItem.ShowAll(item, itemParent, itemLst);
        foreach (var head in itemLst) head.Get<FinalChallengeHeadIcon>()!.Refresh(head.id);
        if (Profile.isGaming) stones.Rect!.AnchoredPosition = stones.Rect.AnchoredPosition with { X = Corner };
        var id = Profile.FinalChallengeRoleId;
        hero.ShowUIModel(id, -1, false);
        txt_name.text = UDataSupport.Instance.GetItemName(id);
        HeroBadge.Show(img_rank, id);
        ImageUtil.SetSprite(img_type, PictureNames.HeroClass(UDataManager.GetValueById<UDataItem>(id)?.roleType));
        onShown?.Invoke();
    }
}
