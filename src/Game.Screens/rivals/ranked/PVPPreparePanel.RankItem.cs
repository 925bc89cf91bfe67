namespace Game.Screens;

public sealed partial class PVPPreparePanel
{
    /// <summary>A computer-controlled rival in the ranking.</summary>
    public sealed class RankItem
    {
        /// <summary>From 0 to 19; the ids of players are higher.</summary>
        public int uid;
        public string playerIcon = "";
        public int rank;
        public int score;
        public int power;
        public string name = "";
        public int[] roleId = [];
        /// <summary>The letters of the heroes' ranks.</summary>
        public string[] quality = [];
        public int[] runeId = [];
        public int[] cardId = [];
        public Division curDivision;
        public int lowScore;
        public int highScore;
    }
}
