namespace Game.Battle;

/// <summary>Heals any hero who walks into it.</summary>
public sealed class HpAdd : Component
{
    public float hpAddPercent;
    /// <summary>A pooled template.</summary>
    public string hpAddEffect = "";

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (other.Layer != ConstData.PlayerLayer || other.GetInParents<Player>() is not { } hero) return;
        hero.ChangeCurHp(hpAddPercent * hero.HP, isAssign: false);
        DataManager.Instance.fightPool.Spawn(hpAddEffect, hero.Transform.Position, hero.Transform);
    }
}
