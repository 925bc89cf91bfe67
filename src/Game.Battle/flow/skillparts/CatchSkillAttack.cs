using System.Numerics;

namespace Game.Battle;

/// <summary>Pulls the beaten monster to the hero who finishes it.</summary>
public sealed class CatchSkillAttack : Component
{
    public float disWithPlayer;

    protected override void OnEnabled()
    {
        if (GameControl.Instance is not { curPlayer: { } hero } battle) return;
        hero.IsGravity = true;
        battle.KOEnemy?.SetAdsorption(isStart: true, GetAdsorptionPoint(), isShowEffect: true);
    }

    /// <summary>Beside the hero, on the monster's side.</summary>
    public Vector3 GetAdsorptionPoint()
    {
        var battle = GameControl.Instance!;
        return SkillTargets.PositionBeside(battle.curPlayer!, battle.KOEnemy!, disWithPlayer);
    }
}
