using System.Numerics;

namespace Game.Battle;

/// <summary>Fires waves of bullets.</summary>
public sealed class SpawnBullet : RoleSpawn
{
    public sealed class Spawn
    {
        public int WaveNum = 1;
        public float WaveInterval;
        public int SpawnNum = 1;
        public Vector3 AddRotateV3;
        public float AddPointForward;
        public Vector3 addPositionV3;
        /// <summary>0 keeps the bullet's own size.</summary>
        public Vector3 LocalScaleV3;
        public bool onGround;
    }

    /// <summary>A platform above the fighter's head isn't the ground under his bullets.</summary>
    private const float HeadHeight = 2;

    public string SpawnObjs = "";
    public Spawn[] _Spawns = [];
    public float SpawnRadiusX;
    public float SpawnRadiusY;
    public float SpawnRadiusZ;
    /// <summary>Seconds until it can be started again.</summary>
    public float IntervalTm;
    /// <summary>The bullets fly on when the attack is broken off.</summary>
    public bool notRegister;
    /// <summary>
    /// Distance ahead of the hero at which the bullets come down. If there are enemies, they hit the one
    /// nearest to it. 0 doesn't aim.
    /// </summary>
    public float lands;

    private float CurWaveInterval;
    private int CurSpawnI;
    private int CurSpawnWaveI;
    private float curIntervalTm;

    protected override void SubInit()
    {
        if (curIntervalTm > 0) return;
        curIntervalTm = IntervalTm;
        CurWaveInterval = 0;
        CurSpawnI = 0;
        CurSpawnWaveI = 0;
    }

    protected override void OnDisabled() => curIntervalTm = 0;

    protected override void Update()
    {
        if (roleSelf == null) return;
        curIntervalTm = Math.Max(curIntervalTm - Time.Step, 0);
        CurWaveInterval -= Time.Step;
        if (CurWaveInterval > 0) return;
        if (CurSpawnI >= _Spawns.Length)
        {
            if (curIntervalTm <= 0) Object.Hide();
            return;
        }
        var group = _Spawns[CurSpawnI];
        for (var i = 0; i < group.SpawnNum; i++) FireBullet(group);
        CurWaveInterval = group.WaveInterval;
        CurSpawnWaveI++;
        if (CurSpawnWaveI < group.WaveNum) return;
        CurSpawnI += 1;
        CurSpawnWaveI = 0;
    }

    private void FireBullet(Spawn group)
    {
        var position = Transform.Position;
        var landingDistance = lands > 0 && roleSelf is Player hero ? AimAssist.Aim(hero, lands) : lands;
        if (group.onGround) position = RoleBase.GroundBelow(position + Transform.Forward * (landingDistance - lands), HeadHeight);
        position += group.addPositionV3 + Transform.Forward * group.AddPointForward
            + new Vector3(RandomOffset(SpawnRadiusX), RandomOffset(SpawnRadiusY), RandomOffset(SpawnRadiusZ));
        if (Launch(SpawnObjs, position, isShown: false) is not { } bullet) return;
        if (lands > 0 && bullet.Object.Get<ParabolaBullet>() is { } parabola) parabola.LengthFraction = landingDistance / lands;
        bullet.Rotation = Quaternion.Normalize(Transform.Rotation * EulerAngles.ToQuaternion(group.AddRotateV3));
        if (group.LocalScaleV3 != default) bullet.LocalScale = group.LocalScaleV3;
        if (!notRegister) SkillControl.Tie(bullet.Object, skill, open: true);
        bullet.Object.Show();
        InitLaunched(bullet);
        // Bullets that fly on by themselves must not keep the skill from ending.
        if (!notRegister) roleSelf!.AddSkillEffect(bullet.Object);

        static float RandomOffset(float radius) => radius > 0 ? Dice.Float(-radius, radius) : 0;
    }
}
