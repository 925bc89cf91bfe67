using System.Numerics;

namespace Game.Battle;

/// <summary>Carries the hero to the monster that he finishes, from a jump also down to it. Otherwise he would strike the air above it.</summary>
public sealed class MoveToKOEnemy : Component
{
    public float moveTm = 0.2f;
    public float disWithEnemy = 0.5f;

    private Player? player;
    private float speed;
    private float dropSpeed;
    private float endTm;

    protected override void OnCreated() => player = GetInParents<Player>(true);

    protected override void OnEnabled()
    {
        endTm = 0;
        if (player == null || GameControl.Instance?.KOEnemy is not { } beatenEnemy) return;
        var offset = beatenEnemy.Transform.Position - player.Transform.Position;
        speed = Math.Max(0, MathF.Abs(offset.Z) - disWithEnemy) / moveTm;
        dropSpeed = player.IsGround ? 0 : Math.Max(0, -offset.Y) / moveTm;
        if (speed > 0 || dropSpeed > 0) endTm = Time.Now + moveTm;
    }

    protected override void Update()
    {
        if (Time.Now >= endTm)
        {
            Object.Hide();
            return;
        }
        if (speed > 0) player!.MoveOnly(new Vector3(0, 0, speed));
        if (dropSpeed > 0) player!.Descend(dropSpeed * Time.Step);
    }
}
