using System.Numerics;

namespace Game.Battle;

/// <summary>Carries the hero to the monster that he finishes.</summary>
public sealed class MoveToKOEnemy : Component
{
    public float moveTm = 0.2f;
    public float disWithEnemy = 0.5f;

    private Player? player;
    private float speed;
    private float endTm;

    protected override void OnCreated() => player = GetInParents<Player>(true);

    protected override void OnEnabled()
    {
        endTm = 0;
        if (player == null || GameControl.Instance?.KOEnemy is not { } beaten) return;
        var away = MathF.Abs(beaten.Transform.Position.Z - player.Transform.Position.Z);
        if (away <= disWithEnemy) return;
        (speed, endTm) = ((away - disWithEnemy) / moveTm, Time.Now + moveTm);
    }

    protected override void Update()
    {
        if (Time.Now >= endTm) Object.Hide();
        else player!.MoveOnly(new Vector3(0, 0, speed));
    }
}
