namespace Game.Battle;

/// <summary>Pulls all monsters around it to one spot for a while. Not in duels.</summary>
public sealed class BlackAttractSkill : Component
{
    public float DelayAttractTime;
    public float AttractEndTime;
    public float attractDistance;

    private readonly List<RoleBase> attractRoleList = [];
    private float attractTime;
    private bool beStopAttract;

    protected override void OnEnabled()
    {
        attractTime = 0;
        beStopAttract = false;
    }
    protected override void OnDisabled() => Release();

    protected override void Update()
    {
        attractTime += Time.Step;
        if (beStopAttract || attractTime < DelayAttractTime || DataManager.Instance.GetIsPVP || GameControl.Instance is not { } battle) return;
        foreach (var enemy in battle.LevelEnemys.ToArray())
        {
            if (attractRoleList.Contains(enemy) || !enemy.GetIsCanBeAdsorption()) continue;
            if (MathF.Abs(enemy.Transform.Position.Z - Transform.Position.Z) > attractDistance) continue;
            enemy.SetAdsorption(isStart: true, Transform.Position, isShowEffect: false);
            attractRoleList.Add(enemy);
        }
        if (attractTime <= AttractEndTime) return;
        beStopAttract = true;
        Release();
    }

    private void Release()
    {
        foreach (var role in attractRoleList)
        {
            if (role.Exists()) role.SetAdsorption(isStart: false, default, isShowEffect: false);
        }
        attractRoleList.Clear();
    }
}
