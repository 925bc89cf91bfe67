using System.Collections;

namespace Game.Screens;

/// <summary>The tutorial before and after the first ranked fight.</summary>
public sealed partial class PVPPreparePanel
{
    public GuideInfo guideStartPvp;
    public GuideInfo guideCloseInfo;

    /// <summary>The hero that the player may pick without owning; 0 for none.</summary>
    public ItemIdEnum curTestPvpId { get; private set; }

    /// <summary>For testing: starts the tutorial for the player's own team. No button calls it.</summary>
    public void TestPickRole()
    {
        Profile.guidePVP = RankedTeamTutorial.Fight;
        ShowTeamPanel();
    }

    private IEnumerator RefreshGuidePage()
    {
        yield return Wait.FrameEnd;
        if (Profile.guideFirstPVP == RankedTutorial.Fight && !IsOwned((int)testPvpId))
        {
            curTestPvpId = testPvpId;
            guideStartPvp.guideMessage = "瓦伦：准备好了吗？这次就让我陪你一同战斗。";
            Hint.Show(guideStartPvp);
        }
        if (Profile.guideFirstPVP == RankedTutorial.GoBack && !Profile.CheckAllRoleCount(2))
        {
            Hint.Show(guideCloseInfo, static () =>
            {
                Profile.guideFirstPVP = RankedTutorial.Done;
                Profile.SecondPvpIndex = 1;
            });
        }
        if (Profile.guidePVP == RankedTeamTutorial.Fight) Hint.Show(guideStartPvp);
    }
}
