namespace Game.Battle;

/// <summary>The experience levels: how long they last, and what each player level meets and earns there.</summary>
public sealed class InstanceZoneManager : Component
{
    public sealed class ExperienceConfig
    {
        public int playerMinLevel;
        public int playerMaxLevel;
        public int enemyLevel;
        public int reward;
    }

    public float experienceTime;
    public ExperienceConfig[] experienceConfigs = [];

    public static InstanceZoneManager? Instance => World.First<InstanceZoneManager>();

    public ExperienceConfig? GetExperienceConfig()
    {
        var level = PlayerExperience.Level;
        return Array.Find(experienceConfigs, row => row.playerMinLevel <= level && level <= row.playerMaxLevel);
    }
}
