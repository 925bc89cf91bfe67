namespace Game.Battle;

/// <summary>Reflects hits on the hero to the attacker for a while.</summary>
public sealed class BaChiJing : Component
{
    private PassiveSkill? passiveSkill;
    private float rate;
    private float duration;
    private float endTm;
    private Player? hero;

    public bool IsReflecting => Time.Now < endTm;

    public bool GetBCJState() => IsReflecting;

    public void Init(float rate, float seconds, PassiveSkill passiveSkill)
    {
        this.rate = rate;
        duration = seconds;
        this.passiveSkill = passiveSkill;
        endTm = 0;
        hero = GetInParents<Player>(true);
        DravoLog.Log($"八尺镜：{rate * 100}%触发，持续{seconds}秒");
    }

    public void Disarm()
    {
        passiveSkill = null;
        endTm = 0;
    }

    public void Release(int index)
    {
        if (hero == null || passiveSkill?.CheckIndex(index) != true || hero.cardProgress.isTrigger) return;
        if (Dice.Float(0, 1) > rate) return;
        hero.cardProgress.isTrigger = true;
        endTm = Time.Now + duration;
        DravoLog.Log("触发了八尺镜");
    }
}
