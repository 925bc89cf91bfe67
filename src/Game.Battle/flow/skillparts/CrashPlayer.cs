namespace Game.Battle;

/// <summary>Catches the player's hero when a boxing boss runs into him.</summary>
public sealed class CrashPlayer : Component
{
    /// <summary>No catch if a wall is this close ahead.</summary>
    public float checkDoorDis = 1.5f;

    private bool isAttackOnce = true;
    private IBoxing? boxing;
    private SceneObject? parentObj;

    private static Player? Hero => GameControl.Instance?.curPlayer;

    public void Init(SceneObject parentObj)
    {
        boxing ??= GetInParents<IBoxing>(true);
        Object.Show();
        this.parentObj = parentObj;
        isAttackOnce = false;
        if (boxing == null) return;
        boxing.IsCrash = false;
        boxing.IsBreakAway = false;
        Hero?.SetDodge(isStart: false, boxing.GetEnemy, dodgeRadius: 0);
    }

    public bool CheckDoor()
    {
        var boss = boxing!.GetEnemy.Transform;
        return Contacts.Ray(boss.Position, boss.Forward, out _, checkDoorDis, ConstData.GroundLayerMask);
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (isAttackOnce || boxing == null || other.Layer != ConstData.PlayerLayer) return;
        if (other.GetInParents<Player>() is not { IsUser: true } hero) return;
        isAttackOnce = true;
        if (hero.GetCanBeInterrupt() && !hero.GetIsBossPlayer() && !CheckDoor())
        {
            hero.SetCrash(boxing);
            boxing.IsCrash = true;
        }
        hero.SetDodgeSuccess(success: false, boxing.GetEnemy);
        Object.Hide();
        parentObj?.Hide();
    }

    protected override void OnDisabled()
    {
        if (isAttackOnce || boxing == null) return;
        isAttackOnce = true;
        Hero?.SetDodgeSuccess(success: true, boxing.GetEnemy);
    }
}
