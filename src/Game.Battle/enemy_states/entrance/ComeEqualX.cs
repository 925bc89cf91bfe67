namespace Game.Battle;

/// <summary>Makes its entrance right on its lane.</summary>
public class ComeEqualX : ComeNormalEnemy
{
    protected override void StateEnter()
    {
        Tool.SetPositionX(target.Transform, target.trackX);
        base.StateEnter();
    }
}
