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
                var to = (roleTarget.Transform.Position - Transform.Position) with { Y = 0 };
                if (to != default) bullet.Forward = to;
            }
            Bind(bullet);
        }
        Object.Hide();
    }
}
