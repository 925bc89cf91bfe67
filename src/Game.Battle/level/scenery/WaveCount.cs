namespace Game.Battle;

/// <summary>A part of the level that goes on with each beaten wave.</summary>
public sealed class WaveCount : Component
{
    /// <summary>After so many it is done.</summary>
    public int waves = 10;

    private LevelPart? part;

    protected override void Update()
    {
        part ??= Get<LevelPart>();
        if (part != null && LevelGoalManager.Instance is { } goals) part.Phase = Math.Min((float)goals.gameResultData.enemyWaveCnt / waves, 1);
    }
}
