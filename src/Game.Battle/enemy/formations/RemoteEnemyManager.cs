namespace Game.Battle;

/// <summary>A stack of three monsters. Sends two of them onto the third, and keeps the life that they share.</summary>
public sealed class RemoteEnemyManager : Component
{
    private const int MemberCount = 3;
    /// <summary>Seconds to wait for the stack. After that the monsters fight without it.</summary>
    private const float FormationTimeout = 15;

    public enum StateType
    {
        None = 0, CheckInPlace = 1, Wait = 2, WaitBorn = 3,
    }

    public static RemoteEnemyManager? mInstance => instance.OrNull();
    private static RemoteEnemyManager? instance;

    public readonly List<RemoteEnemy> remoteEnemys = new(MemberCount);
    public readonly RemoteEnemy[] formationingEnemys = new RemoteEnemy[2];

    private float checkInPlaceCD;
    private float waitEndTime;

    public RemoteEnemy? bottom { get; private set; }
    /// <summary>Whether the first climber sits, so that the second may climb.</summary>
    public bool curIsTwoFormation { get; set; }
    public float HP { get; private set; }
    public float curHp { get; private set; }
    public StateType curStateType { get; private set; } = StateType.WaitBorn;

    protected override void OnCreated() => instance = this;

    protected override void Update() => CheckStateType();

    /// <summary>Returns false if there are three already.</summary>
    public bool Register(RemoteEnemy remoteEnemy)
    {
        waitEndTime = Time.Now + FormationTimeout;
        if (remoteEnemys.Contains(remoteEnemy)) return true;
        if (remoteEnemys.Count >= MemberCount || curStateType != StateType.WaitBorn) return false;
        remoteEnemys.Add(remoteEnemy);
        return true;
    }

    public void SetStateType(StateType stateType) => curStateType = stateType;

    public void CheckStateType()
    {
        switch (curStateType)
        {
            case StateType.WaitBorn when remoteEnemys.Count == MemberCount && remoteEnemys.TrueForAll(static member => member.IsBorned):
                SortEnemy();
                foreach (var climber in formationingEnemys) climber.FormationPre(bottom!);
                checkInPlaceCD = Time.Now + 0.5f;
                waitEndTime = Time.Now + FormationTimeout;
                SetStateType(StateType.CheckInPlace);
                break;
            case StateType.CheckInPlace when Time.Now > checkInPlaceCD:
                if (CheckFormation()) CompleteStack();
                else checkInPlaceCD = Time.Now + 0.1f;
                break;
        }
        if (curStateType is (StateType.WaitBorn or StateType.CheckInPlace) && Time.Now > waitEndTime) FallApart();
    }

    /// <summary>Whether both climbers sit.</summary>
    public bool CheckFormation() => Array.TrueForAll(formationingEnemys, static climber => climber.curStateType == Enemy.StateType.IdleAbove);

    /// <summary>The monster in the middle carries the others. The nearer of them climbs first.</summary>
    public void SortEnemy()
    {
        remoteEnemys.Sort(static (a, b) => CompareUtil.TransformCompare(b.Transform, a.Transform));
        var front = remoteEnemys[0];
        var center = remoteEnemys[1];
        var rear = remoteEnemys[2];
        var centerZ = center.Transform.Position.Z;
        var isFrontFirst = front.Transform.Position.Z - centerZ < centerZ - rear.Transform.Position.Z;
        center.index = 0;
        front.index = isFrontFirst ? 1 : 2;
        rear.index = isFrontFirst ? 2 : 1;
        bottom = center;
        formationingEnemys[0] = front;
        formationingEnemys[1] = rear;
    }

    public void ChangeCurHp(float change)
    {
        curHp += change;
        if (curHp <= 0) FallApart();
    }

    /// <summary>Called when a member has left the fight, which breaks up the stack.</summary>
    internal void RemoveMember(RemoteEnemy member)
    {
        if (remoteEnemys.Remove(member)) FallApart(member);
    }

    private void CompleteStack()
    {
        HP = remoteEnemys.Sum(static member => member.HP);
        foreach (var member in remoteEnemys)
        {
            member.isToFormation = false;
            member.isFormation = true;
        }
        ChangeCurHp(HP);
        bottom!.ChangeStateOut(Enemy.StateType.MoveBottom);
        bottom.ChoseNextAttack();
        bottom.ChoseNextSkill();
        SetStateType(StateType.None);
    }

    private void FallApart(RemoteEnemy? removedMember = null)
    {
        var members = remoteEnemys.ToArray();
        remoteEnemys.Clear();
        SetStateType(StateType.None);
        foreach (var member in members)
        {
            // A monster that sits on one that leaves the fight leaves with it.
            if (member.Object.ActiveInTree) member.ReturnPool();
            else member.LeaveWith(removedMember);
        }
        Object.Destroy();
    }
}
