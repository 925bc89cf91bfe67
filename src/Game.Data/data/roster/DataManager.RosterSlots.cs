namespace Game.Data;

/// <summary>
/// The types of a roster slot, a relic slot and a skill entry: their saved fields, and values that they read from the item store.
/// </summary>
public sealed partial class DataManager
{
    public sealed class SavePlayer
    {
        public int itemId;
        public SkillProperty?[] saveSkills = new SkillProperty?[RosterHero.Skills];
        public bool isUse;

        /// <summary>The player level: all heroes share it.</summary>
        public int level => PlayerExperience.Level;
        public int stageI => Instance.RankOf(itemId);
        public int pieceId => Instance.GetPlayerPieceId(itemId);

        /// <summary>Whether the hero is owned. Setting it to true gives the hero if needed; setting it to false does nothing.</summary>
        public bool isHave
        {
            get => Own(itemId);
            set => Give(itemId, value);
        }
    }

    public sealed class HallowProperty
    {
        public int hallowId;
        public bool isTempUse;

        public int hallowLevel => UDataSupport.Instance.GetItemLevel(hallowId);

        public bool isHave
        {
            get => Own(hallowId);
            set => Give(hallowId, value);
        }
    }

    public sealed class SkillProperty
    {
        public int skillId;

        public int skillLevel => UDataSupport.Instance.GetItemLevel(skillId);
    }

    private static bool Own(int itemId) => UDataSupport.Instance.GetItemCount(itemId) > 0;

    private static void Give(int itemId, bool wanted)
    {
        if (wanted && !Own(itemId)) UDataSupport.Instance.AddItemCount(itemId, 1);
    }
}
