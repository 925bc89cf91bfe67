namespace Game.Screens;

/// <summary>Saves from before skill points were counted for each hero: they are dealt out anew, once.</summary>
public sealed partial class SelectRolePanel
{
    public void CheckGameVersion()
    {
        if (Profile.IsNewVersion != 0) return;
        Profile.IsNewVersion = 1;
        foreach (var owned in Profile.GetAllGetRole())
        {
            if (Profile.GetUsedJingpoCount(owned) is > 0 and var used) Store.AddItemCount((int)ItemIdEnum.等离子精魄, used);
            Profile.SetUsedJingPoCount(owned, 0);
            Profile.RestoreSkillPoint(owned);
        }
    }
}
