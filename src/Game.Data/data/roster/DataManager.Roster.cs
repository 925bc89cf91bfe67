namespace Game.Data;

/// <summary>The roster: the hero in each slot, and the items that belong to each hero. Unknown ids get the items of a default hero.</summary>
public sealed partial class DataManager
{
    private const int TrialQualityId = (int)ItemIdEnum.试用阶级;
    private const int CommonPointId = (int)ItemIdEnum.通用节点;
    /// <summary>The only point level of the highest rank.</summary>
    internal const int LastPointLevel = 91;
    private static readonly int[] MinPointLevels = [1, 11, 31, 51, 71, LastPointLevel];
    private static readonly int[] MaxPointLevels = [10, 30, 50, 70, 90, LastPointLevel];

    /// <summary>The life of the hero on the bench; null until a battle creates it.</summary>
    public PlayerHPInfo? playerHPInfo;

    public ItemIdEnum CurPlayerId => GetPlayerItemId(curPlayerI);

    public ItemIdEnum GetPlayerItemId(int slot)
        => slot >= 0 && slot < RosterHero.All.Length ? (ItemIdEnum)RosterHero.All[slot].Id : ItemIdEnum.瓦伦;

    public int GetPlayerIndex(int heroId) => Math.Max(RosterHero.SlotOf(heroId), 0);

    public int GetPlayerQualityId(int heroId)
        => IsOnTrial(heroId) ? TrialQualityId : RosterHero.Find(heroId)?.Quality ?? (int)ItemIdEnum.瓦伦阶级;

    public int GetPlayerIdByQuality(int qualityId)
        => RosterHero.All.FirstOrDefault(hero => hero.Quality == qualityId)?.Id ?? (int)ItemIdEnum.斐恩琉瑟;

    public int GetPlayerPointId(int heroId) => IsOnTrial(heroId) ? CommonPointId : RosterHero.Find(heroId)?.Point ?? (int)ItemIdEnum.瓦伦节点;

    public int GetMinPointLevel(int heroId) => MinPointLevels[RankIndex(heroId)];
    public int GetMaxPointLevel(int heroId) => MaxPointLevels[RankIndex(heroId)];

    public int GetGeneIdByPlayer(int heroId) => RosterHero.Find(heroId)?.Gene ?? (int)ItemIdEnum.莫萨基因节点;
    public int GetPlayerPieceId(int heroId) => RosterHero.Find(heroId)?.Piece ?? (int)ItemIdEnum.瓦伦碎片;
    public int GetPlayerTiLiItemId(int heroId) => (int)ItemIdEnum.能量;
    public int GetGiftIdByRole(int heroId) => RosterHero.Find(heroId)?.Gift ?? -1;
    /// <summary>Every hero of the roster has a laser too.</summary>
    public int GetSkillNumPerPlayer(int heroId) => RosterHero.Find(heroId) == null ? RosterHero.Skills : RosterHero.Skills + 1;

    public int GetSkillDamageId(int heroId, int skillIndex)
    {
        const int defaultSkill = (int)ItemIdEnum.技能1;
        if (RosterHero.Find(heroId) is not { } hero)
        {
            DravoLog.Error($"有角色没添加啊!ID为{heroId}");
            return defaultSkill;
        }
        if (skillIndex is >= 0 and < RosterHero.Skills) return hero.FirstSkill + skillIndex;
        if (skillIndex == RosterHero.Laser) return hero.LaserSkill;
        if (heroId is >= 498 and <= 511) DravoLog.Error("有技能未添加");
        return defaultSkill;
    }

    public int GetRoleHaveCount() => this.GetAllGetRole().Count;

    public int GetHighStageRoleCount(int rankLevel) => this.GetAllGetRole().Count(id => RankOf(id) >= rankLevel);

    public bool GeneRedPoint(int heroId) => GeneSteps.HasUpgrade(this, heroId);

    /// <summary>The level of the hero's rank item.</summary>
    internal int RankOf(int heroId) => UDataSupport.Instance.GetItemLevel(GetPlayerQualityId(heroId));

    private bool IsOnTrial(int heroId) => tryInfo.isTry && tryInfo.tryItemId == heroId;

    private int RankIndex(int heroId)
    {
        var rank = RankOf(heroId);
        return rank is >= 1 and <= 6 ? rank - 1 : 0;
    }

    /// <summary>The life of the hero who isn't on the field.</summary>
    public sealed class PlayerHPInfo(float HP, float curHP, int playerId)
    {
        public int playerId = playerId;
        public float HP = HP;
        public float curHP = curHP;

        /// <summary>Restores a share of the full life. Does nothing for a fallen hero.</summary>
        public void RestoreHP(float percent)
        {
            if (curHP > 0) curHP = MathF.Min(curHP + HP * percent, HP);
        }

        public void Relive() => curHP = HP;
    }
}
