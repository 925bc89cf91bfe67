using System.Numerics;

namespace Game.Battle;

public sealed class CycleBGData : IDataSerializable
{
    public Vector3 pos;
    public float endLocalPosZ;
    public float speed;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("pos", ref pos);
        data.Serialize("endLocalPosZ", ref endLocalPosZ);
        data.Serialize("speed", ref speed);
    }
}

/// <summary>A strip of scenery that moves past. Once it is behind the left wall, it goes to the far end of the chain.</summary>
public sealed class CycleBG : Component, IStorage<CycleBGData>
{
    private const float DistanceBehindWall = 10;
    private const float CheckInterval = 1;

    /// <summary>Length of the strip.</summary>
    public float endLocalPosZ;
    public float speed = 5;

    private bool isStart;
    private float checkTm;

    public void Deserialize(CycleBGData data)
    {
        Transform.LocalPosition = data.pos;
        endLocalPosZ = data.endLocalPosZ;
        speed = data.speed;
    }

    public CycleBGData Serialize() => new() { pos = Transform.LocalPosition, endLocalPosZ = endLocalPosZ, speed = speed };

    public float GetEndPosZ() => Transform.LocalPosition.Z + endLocalPosZ;

    protected override void OnEnabled() => this.Listen(EventTags.StartCycleBG, StartCycle);

    protected override void Update()
    {
        if (!isStart || GameControl.Instance is not { } battle || battle.CurGameState is GameState.Win or GameState.Fail) return;
        Transform.Position -= Transform.Forward * speed * Time.Step;
        if (Time.Now < checkTm) return;
        checkTm = Time.Now + CheckInterval;
        if (CameraManager.Instance?.oriDoorTFs.FirstOrDefault() is not { } leftWall || battle.LastCycleBG is not { } lastStrip) return;
        if (leftWall.Position.Z - Transform.Position.Z <= endLocalPosZ + DistanceBehindWall) return;
        Transform.LocalPosition = Transform.LocalPosition with { Z = lastStrip.GetEndPosZ() };
        battle.LastCycleBG = this;
    }

    private void StartCycle()
    {
        isStart = true;
        checkTm = Time.Now + CheckInterval;
        if (GameControl.Instance is { } battle) battle.LastCycleBG = this;
    }
}
