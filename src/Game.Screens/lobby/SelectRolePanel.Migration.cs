namespace Game;

/// <summary>Saves from before skill points were counted for each hero: they are dealt out anew, once.</summary>
public sealed partial class SelectRolePanel
{
    /// <summary>By the hero's rank; two more for each player level.</summary>
    private static readonly int[] PointsOfRank = [-2, 8, 28, 58, 98, 148];

    public void CheckGameVersion()
    {
        if (Profile.IsNewVersion != 0) return;
        Profile.IsNewVersion = 1;
        foreach (var owned in Profile.GetAllGetRole())
        {
            if (Profile.GetUsedJingpoCount(owned) is > 0 and var used) Store.AddItemCount((int)ItemIdEnum.等离子精魄, used);
            Profile.SetUsedJingPoCount(owned, 0);
            var rank = Store.GetItemLevel(Profile.GetPlayerQualityId(owned));
            if (rank >= 1 && rank <= PointsOfRank.Length) Profile.SaveSkillPoint(owned, PointsOfRank[rank - 1] + 2 * Level);
        }
    }
}
