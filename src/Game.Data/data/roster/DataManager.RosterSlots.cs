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
            get => IsOwned(itemId);
            set => GiveIfMissing(itemId, value);
        }
    }

    public sealed class HallowProperty
    {
        public int hallowId;
        public bool isTempUse;

        public int hallowLevel => UDataSupport.Instance.GetItemLevel(hallowId);

        public bool isHave
        {
            get => IsOwned(hallowId);
            set => GiveIfMissing(hallowId, value);
        }
    }

    public sealed class SkillProperty
    {
        public int skillId;

        public int skillLevel => UDataSupport.Instance.GetItemLevel(skillId);
    }

    private static bool IsOwned(int itemId) => UDataSupport.Instance.GetItemCount(itemId) > 0;

    private static void GiveIfMissing(int itemId, bool shouldOwn)
    {
        if (shouldOwn && !IsOwned(itemId)) UDataSupport.Instance.AddItemCount(itemId, 1);
    }
}
