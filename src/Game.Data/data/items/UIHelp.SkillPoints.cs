namespace Game;

/// <summary>Skill points for new heroes, new ranks and new player levels.</summary>
public sealed partial class UIHelp
{
    /// <summary>By rank from 1 on: what a new hero has besides two points for each player level, and what reaching the rank brings.</summary>
    private static readonly int[] ForNewHero = [-2, 8, 28, 58, 98, 148];
    private static readonly int[] ForNewRank = [0, 10, 20, 30, 40, 50];

    private static readonly HashSet<int> roleStages = RosterHero.All.Select(hero => hero.Quality).ToHashSet();

    protected override void OnEnabled()
    {
        UGameEventDispatcher.addListener(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, CheckRoleCount);
        UGameEventDispatcher.addListener(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, RoleStageChange);
        UGameEventDispatcher.addListener(RoleUpLvEvent.ROLE_UPLV_EVENT, RoleLvChange);
    }

    protected override void OnDisabled()
    {
        UGameEventDispatcher.removeListener(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, CheckRoleCount);
        UGameEventDispatcher.removeListener(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, RoleStageChange);
        UGameEventDispatcher.removeListener(RoleUpLvEvent.ROLE_UPLV_EVENT, RoleLvChange);
    }

    /// <summary>A hero's count changes once, when he joins: a second one turns into pieces.</summary>
    private static void CheckRoleCount(object? sender, UGameEvent evt)
    {
        var heroId = ((ItemCountChangeEvent)evt).itemId;
        if (RosterHero.Find(heroId) == null) return;
        var profile = DataManager.Instance;
        var rank = profile.RankOf(heroId);
        if (rank is < 1 or > 6) return;
        profile.AddSkillPoint(heroId, 2 * UDataSupport.Instance.GetItemLevel((int)ItemIdEnum.角色等级) + ForNewHero[rank - 1]);
    }

    private static void RoleStageChange(object? sender, UGameEvent evt)
    {
        var rankItem = ((ItemUpgradeEvent)evt).itemId;
        if (!roleStages.Contains(rankItem)) return;
        var rank = UDataSupport.Instance.GetItemLevel(rankItem);
        if (rank is < 2 or > 6) return;
        DataManager.Instance.AddSkillPoint(DataManager.Instance.GetPlayerIdByQuality(rankItem), ForNewRank[rank - 1]);
    }

    private static void RoleLvChange(object? sender, UGameEvent evt)
    {
        var news = (RoleUpLvEvent)evt;
        if (news.itemId != (int)ItemIdEnum.角色等级) return;
        foreach (var heroId in DataManager.Instance.GetAllGetRole()) DataManager.Instance.AddSkillPoint(heroId, 2 * news.addLv);
    }
}
