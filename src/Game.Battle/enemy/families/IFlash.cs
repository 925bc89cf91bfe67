using System.Numerics;

namespace Game.Battle;

/// <summary>Somebody who may be elsewhere before a blow lands.</summary>
public interface IFlash
{
    /// <summary>Draws whether it vanishes now, and lets it.</summary>
    bool SetFlash();
}

/// <summary>The rules of vanishing, the same for all who can.</summary>
internal static class Flashing
{
    public static bool TryFlash(this Enemy who, int rate, float rest, ref float canFlashTm)
    {
        // Into a show of a boss it must not follow the hero.
        if (GameControl.Instance is { StopAttackPlayer: true } || Time.Now < canFlashTm || Dice.Int(0, 100) > rate) return false;
        canFlashTm = Time.Now + rest;
        who.ChangeStateOut(Enemy.StateType.Flash);
        return true;
    }

    /// <summary>A blow from the front finds nobody there, if it was free to go. Who is beaten stays, and nobody evades the finisher.</summary>
    public static bool Evades<T>(this T who, AttackParam blow) where T : Enemy, IFlash
    {
        if (blow.isAddHp || who.curHp <= 0 || GameControl.Instance?.curPlayer is not { } hero) return false;
        var isBefore = Vector3.Dot(who.Transform.Forward, new Vector3(0, 0, hero.Transform.Position.Z - who.Transform.Position.Z)) > 0;
        return isBefore && who.curStateType is (Enemy.StateType.Move or Enemy.StateType.Back or Enemy.StateType.Hurt or Enemy.StateType.Idle) && who.SetFlash();
    }
}
