namespace Game.Battle;

/// <summary>Whirls the beaten monster around and throws it.</summary>
public sealed class BoxCatch : WhirlBox
{
    protected override void OnEnabled()
    {
        if (GameControl.Instance is { KOEnemy: { } beatenEnemy, curPlayer: { } hero }) Whirl(beatenEnemy, hero);
    }

    protected override void Update()
    {
        if (!IsWhirling) Object.Hide();
    }

    /// <summary>However this ends, the monster is released.</summary>
    protected override void OnDisabled()
    {
        if (GameControl.Instance is not { KOEnemy: { } beatenEnemy, curPlayer: { } hero }) return;
        if (beatenEnemy.Transform.IsBelow(Transform)) Throw(beatenEnemy, hero);
    }
}
