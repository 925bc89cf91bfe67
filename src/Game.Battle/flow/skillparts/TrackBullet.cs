namespace Game.Battle;

/// <summary>Sends one bullet along the lane towards the target.</summary>
public sealed class TrackBullet : RoleSpawn
{
    public string spawnObj = "";

    protected override void SubInit()
    {
        if (Launch(spawnObj, Transform.Position) is { } bullet)
        {
            if (roleTarget != null)
            {
                var direction = (roleTarget.Transform.Position - Transform.Position) with { Y = 0 };
                if (direction != default) bullet.Forward = direction;
            }
            InitLaunched(bullet);
        }
        Object.Hide();
    }
}
