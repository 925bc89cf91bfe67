using System.Numerics;

namespace Game.Battle;

/// <summary>The boss is out of sight while the screens warn of it.</summary>
public class EarlyWarningBoss : EnemyBehaviour
{
    private const float HiddenHeight = 1000;
    private const float ExtraWarningSeconds = 0.5f;

    public float duation = 3;

    private float endTm;
    private Vector3 oriPos;

    protected override Enemy.StateType OwnState => Enemy.StateType.EarlyWarning;

    protected override void Enter(in StateInfo state)
    {
        endTm = Time.Now + duation;
        oriPos = target.Transform.Position;
        target.Transform.Position += new Vector3(0, HiddenHeight, 0);
        target.IsGravity = false;
        target.SetBody(false);
        UGameEventDispatcher.dispatcherEvent(this, new EarlyWarningEvent(duation + ExtraWarningSeconds));
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (Time.Now < endTm) return;
        target.Transform.Position = oriPos;
        target.IsGravity = true;
        EnterState(Enemy.StateType.Come);
    }
}

/// <summary>In the very first battle, this prepares the cut-scene that follows the victory, still hidden.</summary>
public sealed class EarlyWarningSorvida : EarlyWarningBoss
{
    protected override void Exit()
    {
        var profile = DataManager.Instance;
        if (!profile.IsNewPlayer) return;
        profile.fightPool.Spawn(FirstCG.cgName, Vector3.Zero, Quaternion.Identity, parentTF: null, isAutoShow: false, isAdd: false);
    }
}
