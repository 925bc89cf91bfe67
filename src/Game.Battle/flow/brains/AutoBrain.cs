namespace Game.Battle;

/// <summary>Base of the auto-play and expedition brains, which use the same button actions as a player.</summary>
public abstract class AutoBrain : Component
{
    private const float PressInterval = 0.2f;
    private const float AirPressInterval = 0.1f;
    private const float MinGroundAttackChance = 0.3f;

    private int pressCount;
    private float nextPressTime;

    protected Player roleSelf { get; private set; } = null!;

    protected bool IsPressDue => Time.Now >= nextPressTime;

    protected static GameControl? Battle => GameControl.Instance;

    protected override void OnCreated() => roleSelf = Get<Player>()!;

    protected void BeginAttacks()
    {
        pressCount = 0;
        nextPressTime = 0;
    }

    /// <summary>Attacks at a fixed interval. Returns false after enough presses, or when no target is left.</summary>
    protected bool KeepAttacking(bool hasTarget)
    {
        if (!IsPressDue) return true;
        nextPressTime = Time.Now + PressInterval;
        pressCount++;
        var maxPresses = 2 * roleSelf.attacks.Length;
        if (pressCount > maxPresses || !hasTarget) return false;
        roleSelf.SetAttack();
        return true;
    }

    protected void AttackInAir()
    {
        if (!IsPressDue) return;
        nextPressTime = Time.Now + AirPressInterval;
        roleSelf.SetAttack();
    }

    /// <summary>Uses the first skill that is ready.</summary>
    protected bool UseSkill()
    {
        for (var i = 0; i < roleSelf.skills.Length; i++)
        {
            if (roleSelf.skillLevels.ElementAtOrDefault(i) < 1 || roleSelf.CheckSkillCD(i) > 0) continue;
            roleSelf.SetSkill(i);
            return true;
        }
        return false;
    }

    /// <summary>Chooses between a ground attack (true) and a jump attack. The less life the hero has left, the more often he jumps.</summary>
    protected bool ChoosesGroundAttack() => Dice.Float(0, 1) <= Math.Clamp(roleSelf.curHp / roleSelf.HP, MinGroundAttackChance, 1);
}
