namespace Game.Battle;

/// <summary>Controls an ally that fights beside the player's hero and stays close to him.</summary>
public sealed class AidBrain : ATBrain
{
    private const float MaxDistanceToHero = 1;
    private const float MaxLaneOffset = 0.5f;

    public override void MoveOutSide()
    {
        if (roleSelf.StateType is not (PlayerStateType.Move or PlayerStateType.SokobanMove or PlayerStateType.JumpFly)) return;
        if (BreakWall()) return;
        if (Battle is not { curPlayer: { } hero } battle) return;
        var position = roleSelf.Transform.Position;
        var heroPosition = hero.Transform.Position;
        if (MathF.Abs(position.Y - heroPosition.Y) > Player.MaxFallHeight)
        {
            roleSelf.Transform.Position = heroPosition;
        }
        else if (MathF.Abs(position.Z - heroPosition.Z) > MaxDistanceToHero)
        {
            roleSelf.SetMove(heroPosition.Z > position.Z ? 1 : -1);
            if (MathF.Abs(position.X - heroPosition.X) > MaxLaneOffset) Tool.SetPositionX(roleSelf.Transform, heroPosition.X);
        }
        if (battle.IsInAttack) SetATState(ATState.MoveInside);
    }
}
