namespace Game.Battle;

/// <summary>A monster's rush ahead, with the part that catches the hero.</summary>
public sealed class RushToPlayerDir : Component
{
    public float speed;
    public float rushTm;
    public CrashPlayer crashPlayer;

    private Enemy? enemy;
    private float endRushTm;

    protected override void OnCreated() => enemy = GetInParents<Enemy>(true);

    protected override void OnEnabled()
    {
        endRushTm = Time.Now + rushTm;
        SkillControl.Tie(crashPlayer.Object, GetInParents<NormalSkill>(true), open: true);
        crashPlayer.Init(Object);
    }

    protected override void Update()
    {
        if (enemy is { isCollideWall: false } && Time.Now < endRushTm)
        {
            // Poison doesn't slow this movement down.
            enemy.DoMove(speed, canBeSlowed: false);
            return;
        }
        crashPlayer.Object.Hide();
        Object.Hide();
    }
}
