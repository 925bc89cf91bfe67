using System.Numerics;

namespace Game.Battle;

/// <summary>Battle tables that turn attributes, hits and lasers into values and effects, and the record of who dealt damage.</summary>
public sealed partial class GameControl
{
    public const string LaserFailEffect = "LaserFailEffect";

    /// <summary>How a monster's attributes become fighting values.</summary>
    public DataManager.AttrEnumConfig[] enemyAttrEnumConfigs = [];
    public HurtEffect[] hurtEffects = [];

    public int HurtEffectCount { get; set; }

    private const float SimultaneousHitSeconds = 0.05f;
    private const float HurtEffectShrinkage = 0.45f;
    private float firstHitTime = float.NegativeInfinity;
    private int simultaneousHits;

    private readonly List<PassiveSkill> passiveSkillForEnemy = [];

    private readonly Dictionary<RolesId, CardProgress> cardProgress = [];

    public CardProgress CardProgressOf(RolesId hero)
    {
        if (cardProgress.TryGetValue(hero, out var existingProgress)) return existingProgress;
        var progress = new CardProgress();
        cardProgress[hero] = progress;
        return progress;
    }

    /// <summary>Lets the mirror cards reflect hits again, also those of heroes on the bench.</summary>
    public void ResetMirrors()
    {
        foreach (var progress in cardProgress.Values) progress.ResetTrigger();
    }

    /// <summary>Adds a passive that acts on monsters. It is added only once, no matter how often its hero enters.</summary>
    public void AddPassiveSkillForEnemy(PassiveSkill passive)
    {
        if (!passiveSkillForEnemy.Contains(passive)) passiveSkillForEnemy.Add(passive);
    }

    public void ExecuteForEnemy(Enemy enemy)
    {
        foreach (var passive in passiveSkillForEnemy) passive.Execute(null, enemy);
    }

    public Dictionary<DerectAttrEnum, float> GetEnemyDerectAttrEnum(Dictionary<AttrEnum, float> attrDic)
        => DataManager.FightingValues(attrDic, enemyAttrEnumConfigs);

    public void AddPlayerDamage(RoleBase? attacker, float damage)
    {
        if (attacker is not Player hero || LevelGoalManager.Instance is not { } goals) return;
        if (hero == curPlayer) goals.gameResultData.playerDamage += damage;
        else if (hero == aidPlayer) goals.gameResultData.aiderDamage += damage;
    }

    public string? GetHurtEffectName(HurtEffectType type, int index)
    {
        foreach (var row in hurtEffects)
        {
            if (row.hurtEffectType == type) return row.effectNames.ElementAtOrDefault(index);
        }
        return null;
    }

    /// <summary>Size of the next hurt effect. It shrinks for targets hit at the same moment, so that the effects don't hide a crowd.</summary>
    public float NextHurtEffectSize()
    {
        if (Time.Now > firstHitTime + SimultaneousHitSeconds)
        {
            firstHitTime = Time.Now;
            simultaneousHits = 0;
        }
        var size = 1 / (1 + HurtEffectShrinkage * simultaneousHits);
        simultaneousHits++;
        return size;
    }

    public string GetLaserName(LaserColor color) => color == LaserColor.None || !Enum.IsDefined(color) ? "" : "Laser_" + color;

    public void ShowLaserFailEffect(Vector3 position, Quaternion rotation)
        => Pool.Spawn(LaserFailEffect, position, rotation, null, isAutoShow: true, isAdd: false);
}
