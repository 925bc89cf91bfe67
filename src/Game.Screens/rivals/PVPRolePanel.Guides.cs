using System.Collections;

namespace Game;

/// <summary>The first fight, for which a hero is lent, and the first one with an own team.</summary>
public sealed partial class PVPRolePanel
{
    private const int TilesInSight = 10;

    public GuideInfo guideTestRole;
    public GuideInfo guideRole;
    public GuideInfo guideStart;

    private IEnumerator Guider()
    {
        yield return Wait.FrameEnd;
        if (Profile.guideFirstPVP == 2) GuideFirstFight();
        if (Profile.guidePVP != 2 || !Profile.CheckAllRoleCount(LeastHeroes)) yield break;
        yield return null;
        GuideTile(0, () => GuideTile(1, () => Point(guideStart, 100, false, () => Profile.guidePVP = 3)));
    }

    private void GuideFirstFight()
    {
        var lent = Array.FindIndex(lmrItem, tile => tile.roleId == (int)PVPPreparePanel.Instance!.curTestPvpId);
        scroll.VerticalPosition = lent < TilesInSight ? 1 : 0;
        if (lent >= 0) lmrItem[lent].isPVPTest = true;
        guideTestRole.tf_guideTarget = lmrItem[Math.Max(lent, 0)].Img_role.Transform;
        guideRole.tf_guideTarget = lmrItem[lent > 0 ? 0 : 1].Img_role.Transform;
        Point(guideTestRole, 70, true, () =>
        {
            scroll.VerticalPosition = 1;
            Point(guideRole, 70, true, () => Point(guideStart, 100, false, () => Profile.guideFirstPVP = 3));
        });
    }

    private void GuideTile(int index, Action then)
    {
        lmrItem[index].obj_GuideBtn.Show();
        guideRole.tf_guideTarget = lmrItem[index].Img_role.Transform;
        Point(guideRole, 60, true, then);
    }

    private static void Point(GuideInfo step, int size, bool keepsSize, Action then)
        => GuidePanel.Show(step, PassEventType.OnlyClick, null, then, size, size, keepsSize);
}
