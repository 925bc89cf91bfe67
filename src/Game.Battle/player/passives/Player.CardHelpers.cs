namespace Game.Battle;

/// <summary>Card passives that act when the hero attacks: a debuff, a helper, a mirror, a shield.</summary>
public sealed partial class Player
{
    public BaChiJing? baChiJing { get; private set; }
    public JuFengHuDun? jfhd { get; private set; }

    private readonly List<CallSkill> callSkillList = [];
    private Transform? callSkillParent;
    /// <summary>The original debuffs of attacks that a card has changed.</summary>
    private readonly List<(NormalSkill Attack, AttackBuff Buff, int Level, float Rate)> changedAttacks = [];

    public void TriggerBuff(AttackBuff buff, float rate, int level, PassiveSkill passive)
    {
        if (passive.CheckIndex(0)) Array.ForEach(attacks, ChangeDebuff);
        for (var i = 0; i < skills.Length; i++)
        {
            if (!passive.CheckIndex(i + 1)) continue;
            foreach (var part in skills[i].Parts) ChangeDebuff(part);
        }
        DravoLog.Log($"有{Percent(rate)}概率使目标触发buff{buff}（buff等级LV{level}）");

        void ChangeDebuff(NormalSkill attack)
        {
            changedAttacks.Add((attack, attack.buff, attack.buffLevel, attack.rate));
            attack.SetBuff(buff, level, rate);
        }
    }

    public void SetCallSkill(float rate, float cd, string template, float addDamage, float distance, PassiveSkill passive)
    {
        callSkillParent ??= new SceneObject("CallSkill", Transform).Transform;
        var caller = new SceneObject("召唤技能", callSkillParent).Add<CallSkill>();
        caller.Init(rate, cd, template, addDamage, distance, passive);
        callSkillList.Add(caller);
    }

    public void ReleaseCallSkill(int index)
    {
        foreach (var caller in callSkillList) caller.Release(index);
    }

    public void SetBCJData(float rate, float seconds, PassiveSkill passive)
    {
        baChiJing ??= new SceneObject("八尺镜", Transform).Add<BaChiJing>();
        baChiJing.Init(rate, seconds, passive);
    }

    /// <summary>Replaces any other shield, because the best card comes last.</summary>
    public void SetShield(float rate, float coefficient, string template, float seconds, float reach, PassiveSkill passive)
    {
        RemoveShield();
        jfhd = DataManager.Instance.fightPool.Spawn(template, Transform.Position, Transform)?.Object.Get<JuFengHuDun>();
        jfhd?.Init(rate, coefficient, seconds, reach, passive);
    }

    private void ClearHelpers()
    {
        foreach (var caller in callSkillList) caller.Object.Destroy();
        callSkillList.Clear();
        baChiJing?.Disarm();
        RemoveShield();
        // In reverse order, so that the original debuffs remain.
        for (var i = changedAttacks.Count - 1; i >= 0; i--)
        {
            var (attack, buff, level, rate) = changedAttacks[i];
            attack.SetBuff(buff, level, rate);
        }
        changedAttacks.Clear();
    }

    private void RemoveShield()
    {
        if (jfhd.Exists()) ResourcePool.SetRecycleOrDestroy(jfhd.Object);
        jfhd = null;
    }
}
