using System.Collections;

namespace Game.Screens;

/// <summary>The box of the day, for a player who climbs two floors above the best one in time.</summary>
public sealed partial class EndlessPanel
{
    private const int SecondsPerHour = 3600;
    private const int FloorsToBox = 2;
    /// <summary>The highest floor at which a day's climb can begin. Once the top was reached, this floor can be enough for the box.</summary>
    private const int HighestStartFloor = Tower.FloorCount - Tower.HeadStartGap;

    public SceneObject rewardBox;
    /// <summary>The floor that the box requires, and the note that it can be opened.</summary>
    public Text[] txt_Box = [];
    public Text txt_Daojishi;
    public List<RewardAttr> BoxReward = [];

    private int needLevel;

    private static bool IsBoxActive => Profile.lastBoxTime != Profile.lastGetBoxTime;

    private bool IsBoxEarned
    {
        get
        {
            if (BestFloor != Tower.FloorCount) return BestFloor >= needLevel;
            // Once the best floor is the top, the climb of the day counts instead.
            var requiredFloor = Profile.SweepLevel < HighestStartFloor ? HighestStartFloor : needLevel;
            return DailyFloor >= requiredFloor;
        }
    }

    public void OnClickBox()
    {
        if (!rewardBox.ActiveSelf || !IsBoxEarned) return;
        StopRoutine(nameof(RewardBoxDaojishi));
        EndBox();
        RewardPopUp.Give([.. BoxReward]);
    }

    public IEnumerator RewardBoxDaojishi(int seconds)
    {
        for (; seconds >= 0; seconds--)
        {
            txt_Daojishi.text = Language.Of("限时：{0:00}:{1:00}:{2:00}", seconds / SecondsPerHour, seconds % SecondsPerHour / 60, seconds % 60);
            yield return Wait.Seconds(1);
        }
        EndBox();
    }

    /// <summary>Offers a new box if the last one is over, and shows the current one.</summary>
    private void SetUpBox()
    {
        if (Profile.GetBoxTime())
        {
            // The required floor is set only here, or it would rise with every floor that is won.
            Profile.EndlessBoxIdle = 0;
            Profile.EndlessBoxNeedLevel = BestFloor < Tower.MinBestForHeadStart ? Tower.MinBestForHeadStart
                : Math.Min(BestFloor + FloorsToBox, Tower.FloorCount);
            Profile.lastGetBoxTime = Profile.EndlessTime;
            rewardBox.Hide();
        }
        else if (!IsBoxActive)
        {
            rewardBox.Hide();
            return;
        }
        if (rewardBox.ActiveSelf) return;
        rewardBox.Show();
        needLevel = Profile.EndlessBoxNeedLevel;
        txt_Box[0].text = Language.Of("通过第{0}关获得神秘宝箱", needLevel);
        ShowBoxState(Profile.EndlessBoxIdle == 1);
    }

    private void UpdateBox()
    {
        if (!rewardBox.ActiveSelf) return;
        if (IsBoxEarned)
        {
            ShowBoxState(true);
            Profile.EndlessBoxIdle = 1;
        }
        var elapsedSeconds = Profile.EndlessTime.Since(Profile.lastGetBoxTime).TotalSeconds;
        RestartRoutine(nameof(RewardBoxDaojishi), (int)(Profile.GetRuneBoxCD * SecondsPerHour - elapsedSeconds));
    }

    private void ShowBoxState(bool isOpen)
    {
        txt_Box[0].Object.SetActive(!isOpen);
        txt_Box[1].Object.SetActive(isOpen);
    }

    private void EndBox()
    {
        rewardBox.Hide();
        Profile.EndlessBoxIdle = 0;
        var now = Profile.EndlessTime;
        Profile.lastBoxTime = now;
        Profile.lastGetBoxTime = now;
    }
}
