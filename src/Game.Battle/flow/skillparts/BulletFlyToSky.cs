using System.Numerics;

namespace Game.Battle;

/// <summary>A shot that flies up out of the picture, waits there, and falls near the hero after a warning mark.</summary>
public sealed class BulletFlyToSky : RoleSpawn
{
    public enum BulletState
    {
        None = 0, FlyToSky = 1, Wait = 2, Warning = 3, Down = 4,
    }

    public float flySpeed;
    public float flyTm;
    public float minWaitTm = 3;
    public float maxWaitTm = 6;
    public float showWarningTm = 3;
    public float warningH = 6;
    public float rangeZ = 2;

    private ThunderWithWarning? thunder;
    private EffectCollider? effectCollider;
    private ContactBox? boxCollider;
    private BulletState curState;
    private float phaseEndTime;

    protected override void OnCreated()
    {
        thunder = Get<ThunderWithWarning>();
        effectCollider = Get<EffectCollider>();
        boxCollider = Get<ContactBox>();
        if (thunder != null) thunder.Enabled = false;
        SetArmed(false);
    }

    protected override void SubInit() => ChangeState(BulletState.FlyToSky);

    public void ChangeState(BulletState state)
    {
        curState = state;
        phaseEndTime = Time.Now + state switch
        {
            BulletState.FlyToSky => flyTm,
            BulletState.Wait => Dice.Float(minWaitTm, maxWaitTm),
            BulletState.Warning => showWarningTm,
            _ => 0,
        };
    }

    protected override void Update()
    {
        if (curState == BulletState.FlyToSky) Transform.Position += Transform.Forward * flySpeed * Time.Step;
        if (Time.Now < phaseEndTime) return;
        switch (curState)
        {
            case BulletState.FlyToSky:
                ChangeState(BulletState.Wait);
                break;
            case BulletState.Wait:
                var ground = RoleBase.GetPoint(GameControl.Instance?.curPlayer?.Transform.Position ?? Transform.Position);
                Transform.Position = ground + new Vector3(0, warningH, Dice.Float(-rangeZ, rangeZ));
                Transform.Forward = -Vector3.UnitY;
                if (thunder != null) thunder.Enabled = true;
                ChangeState(BulletState.Warning);
                break;
            case BulletState.Warning:
                SetArmed(true);
                effectCollider?.SetInit(roleSelf!, roleTarget, damagePoint, skill);
                ChangeState(BulletState.Down);
                break;
        }
    }

    protected override void OnDisabled()
    {
        curState = BulletState.None;
        if (thunder != null) thunder.Enabled = false;
        SetArmed(false);
    }

    private void SetArmed(bool isArmed)
    {
        if (effectCollider != null) effectCollider.Enabled = isArmed;
        if (boxCollider != null) boxCollider.Enabled = isArmed;
    }
}
