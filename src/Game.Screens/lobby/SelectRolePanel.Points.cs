namespace Game;

/// <summary>What waits behind the doors.</summary>
public sealed partial class SelectRolePanel
{
    public SceneObject obj_fuliRedPoint;
    public SceneObject obj_dayMisssionRedPoint;
    public SceneObject obj_watchVideoRedPoint;
    public Text txt_videoContent;

    public void CheckPoint()
    {
        obj_fuliRedPoint.SetActive(!Profile.isGetTodaySevenDayReward);
        obj_dayMisssionRedPoint.SetActive(Profile.GetListMissionByCompeletHave(0, true).Count > 0);
        FreeVideo.Refresh(obj_watchVideoRedPoint, txt_videoContent);
    }
}
