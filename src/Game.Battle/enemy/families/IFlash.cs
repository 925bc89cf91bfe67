using System.Numerics;

namespace Game.Battle;

/// <summary>A monster that may vanish before a hit lands.</summary>
public interface IFlash
{
    /// <summary>Draws whether the monster vanishes now, and returns true if it does.</summary>
    bool SetFlash();
}

/// <summary>Rules that all vanishing monsters share.</summary>
internal static class Flashing
{
    public static bool TryFlash(this Enemy enemy, int rate, float cooldown, ref float canFlashTm)
    {
        // During a scripted scene of a boss, the monster must not follow the hero.
        if (GameControl.Instance is { StopAttackPlayer: true } || Time.Now < canFlashTm) return false;
        if (Dice.Int(0, 100) > rate) return false;
        canFlashTm = Time.Now + cooldown;
        enemy.ChangeStateOut(Enemy.StateType.Flash);
        return true;
    }

    /// <summary>
    /// Lets the monster evade a hit from the front, and returns whether it does. A dead or busy monster can't, and nothing evades the finisher.
    /// </summary>
    public static bool Evades<T>(this T enemy, AttackParam attackParam) where T : Enemy, IFlash
    {
        if (attackParam.isAddHp || enemy.curHp <= 0 || GameControl.Instance?.curPlayer is not { } hero) return false;
        var toHero = new Vector3(0, 0, hero.Transform.Position.Z - enemy.Transform.Position.Z);
        var isHeroInFront = Vector3.Dot(enemy.Transform.Forward, toHero) > 0;
        var isFree = enemy.curStateType is Enemy.StateType.Move or Enemy.StateType.Back or Enemy.StateType.Hurt or Enemy.StateType.Idle;
        return isHeroInFront && isFree && enemy.SetFlash();
    }
}
