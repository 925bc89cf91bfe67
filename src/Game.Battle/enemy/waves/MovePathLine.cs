namespace Game.Battle;

public sealed class MovePathLineData : IDataSerializable
{
    public SinglePathLineData[] singlePathLines = [];

    public void Serialize(DataSerializer data) => data.Serialize("singlePathLines", ref singlePathLines);
}

/// <summary>Leads one monster into the fight on a path of several legs.</summary>
public sealed class MovePathLine : Component, IStorage<MovePathLineData>
{
    private SinglePathLine[] singlePathLines = [];
    private int curPathI = -1;
    private Enemy? enemy;

    public void Deserialize(MovePathLineData data)
        => singlePathLines = RoadModelConfig.CreateParts<SinglePathLine, SinglePathLineData>(Transform, "路径{0}", data.singlePathLines);

    public MovePathLineData Serialize() => new() { singlePathLines = Array.ConvertAll(singlePathLines, static leg => leg.Serialize()) };

    public void CollectChildren() => singlePathLines = [.. Object.GetAllInChildren<SinglePathLine>(true)];

    public SinglePathLine CreateSinglePath()
    {
        CollectChildren();
        var leg = RoadModelConfig.CreatePart<SinglePathLine>(Transform, $"路径{singlePathLines.Length + 1}");
        leg.CreatePoints();
        return leg;
    }

    protected override void OnEnabled() => curPathI = -1;

    public void SetEnemyTF(Enemy enemy)
    {
        this.enemy = enemy;
        enemy.IsGravity = false;
        enemy.SetCharacterController(false);
        curPathI = -1;
        SingleMove();
    }

    /// <summary>Starts the next leg, or the fight at the end of the path.</summary>
    public void SingleMove()
    {
        if (enemy == null) return;
        curPathI++;
        if (curPathI < singlePathLines.Length)
        {
            var leg = singlePathLines[curPathI];
            enemy.moveBornType = leg.moveBornType;
            enemy.ChangeStateOut(Enemy.StateType.MoveBorn);
            enemy.Rotate(leg.GetTargetRotation());
            leg.SetPathMove(enemy.Transform);
            return;
        }
        enemy.IsGravity = true;
        enemy.EndPath();
        Object.Hide();
        enemy.SetCharacterController(true);
    }
}
