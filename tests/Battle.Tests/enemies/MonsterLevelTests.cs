namespace Game.Tests;

public sealed class MonsterLevelTests
{
    private const int PlayerLevel = 40;

    /// <param name="chapter">The level of the story, or the last trial that was won.</param>
    [Theory]
    [InlineData(GameMode.剧情, GameDiffculty.easy, 3, ChallengeType.困难, 4)]
    [InlineData(GameMode.剧情, GameDiffculty.hard, 3, ChallengeType.困难, 27)]
    [InlineData(GameMode.BOSS, GameDiffculty.easy, 0, ChallengeType.简单, 28)]
    [InlineData(GameMode.BOSS, GameDiffculty.easy, 0, ChallengeType.普通, 34)]
    [InlineData(GameMode.BOSS, GameDiffculty.easy, 0, ChallengeType.困难, 40)]
    [InlineData(GameMode.BOSS, GameDiffculty.easy, 0, ChallengeType.噩梦, 46)]
    [InlineData(GameMode.BOSS, GameDiffculty.easy, 0, ChallengeType.地狱, 52)]
    [InlineData(GameMode.终极试炼, GameDiffculty.easy, -1, ChallengeType.困难, 39)]
    [InlineData(GameMode.终极试炼, GameDiffculty.easy, 19, ChallengeType.困难, 44)]
    public void The_level_of_a_monster_follows_the_difficulty(GameMode mode, GameDiffculty difficulty, int chapter,
        ChallengeType challenge, int level)
    {
        using var arena = new Arena(0.5f).WithHero();
        var profile = DataManager.Instance;
        UDataSupport.Instance.UpgradeItemLevel((int)ItemIdEnum.角色等级, PlayerLevel);
        profile.gameMode = mode;
        profile.gameDiffculty = difficulty;
        profile.curBossChallengeType = challenge;
        profile.selectChapterI = Math.Clamp(chapter, 0, 18);
        profile.saveFinalChallengeI = chapter;
        Content.Template("Objects/LevelRows")!.Copy();
        Assert.Equal(level, arena.Spawn("Drevon", 6, static config => config.enemyLevel = -1).level);
    }
}
