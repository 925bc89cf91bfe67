namespace Game.Battle;

/// <summary>Starts the entrance directly on the monster's lane.</summary>
public class ComeEqualX : ComeNormalEnemy
{
    protected override void StateEnter()
    {
        Tool.SetPositionX(target.Transform, target.trackX);
        base.StateEnter();
    }
}
