namespace Game.Battle;

/// <summary>Moves a part of the level one step further with each beaten wave.</summary>
public sealed class WaveProgress : Component
{
    /// <summary>Number of waves after which the movement is complete.</summary>
    public int waves = 10;

    private LevelPart? part;

    protected override void Update()
    {
        part ??= Get<LevelPart>();
        if (part == null || LevelGoalManager.Instance is not { } goalManager) return;
        part.Phase = Math.Min((float)goalManager.gameResultData.enemyWaveCnt / waves, 1);
    }
}
