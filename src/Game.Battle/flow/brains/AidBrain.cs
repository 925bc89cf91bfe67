namespace Game.Battle;

/// <summary>Controls an ally that fights beside the player's hero and stays close to him.</summary>
public sealed class AidBrain : ATBrain
{
    private const float MaxDistanceToHero = 1;
    private const float OffLane = 0.5f;

    public override void MoveOutSide()
    {
        if (roleSelf.StateType is not (PlayerStateType.Move or PlayerStateType.SokobanMove or PlayerStateType.JumpFly) || BreakWall()) return;
        if (Battle is not { curPlayer: { } hero } battle) return;
        var (own, his) = (roleSelf.Transform.Position, hero.Transform.Position);
        if (MathF.Abs(own.Y - his.Y) > Player.LostBelow)
        {
            roleSelf.Transform.Position = his;
        }
        else if (MathF.Abs(own.Z - his.Z) > MaxDistanceToHero)
        {
            roleSelf.SetMove(his.Z > own.Z ? 1 : -1);
            if (MathF.Abs(own.X - his.X) > OffLane) Tool.SetPositionX(roleSelf.Transform, his.X);
        }
        if (battle.IsInAttack) SetATState(ATState.MoveInside);
    }
}
