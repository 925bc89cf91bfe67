using System.Numerics;

namespace Game.Battle;

public sealed class OrganMoveData : IDataSerializable
{
    public PrefabInfoData? prefabInfo;
    public TransformData[] doors = [];
    public Vector3 goalPos;
    public float moveTm;
    public float delayTm;
    public bool playerMove;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("prefabInfo", ref prefabInfo);
        data.Serialize("doors", ref doors);
        data.Serialize("goalPos", ref goalPos);
        data.Serialize("moveTm", ref moveTm);
        data.Serialize("delayTm", ref delayTm);
        data.Serialize("playerMove", ref playerMove);
    }
}

/// <summary>A platform that moves to another position, and may take the hero along.</summary>
public sealed class OrganMove : Component, IOrganCtl, IStorage<OrganMoveData>
{
    /// <summary>Barriers that keep the hero on the platform. The second one opens on arrival.</summary>
    public Transform[] doors = [];

    public Vector3 goalPos;
    public float moveTm;
    public float delayTm;
    public bool playerMove;

    public void Deserialize(OrganMoveData data)
    {
        PrefabInfoTransition.PrefabData2Info(Transform, data.prefabInfo);
        var doorCount = Math.Min(doors.Length, data.doors.Length);
        for (var i = 0; i < doorCount; i++) TransformTransition.TransformData2Info(doors[i], data.doors[i]);
        goalPos = data.goalPos;
        moveTm = data.moveTm;
        delayTm = data.delayTm;
        playerMove = data.playerMove;
    }

    public OrganMoveData Serialize() => new()
    {
        prefabInfo = PrefabInfoTransition.ToData(Transform), doors = Array.ConvertAll(doors, TransformTransition.ToData),
        goalPos = goalPos, moveTm = moveTm, delayTm = delayTm, playerMove = playerMove,
    };

    public void Solve()
    {
        var rider = playerMove ? GameControl.Instance?.curPlayer : null;
        if (rider != null)
        {
            rider.curTransform.SetParent(Transform);
            foreach (var door in doors) door.Object.Show();
        }
        Tool.RunDelayed(this, () => Depart(rider), delayTm, isIgnoreTimeScale: false);
    }

    private void Depart(Player? rider) => Tween.LocalPosition(Transform, goalPos, moveTm).OnDone(() => Arrive(rider));

    private void Arrive(Player? rider)
    {
        if (rider == null) return;
        rider.curTransform.SetParent(rider.parentTF);
        doors.ElementAtOrDefault(1)?.Object.Hide();
    }
}
