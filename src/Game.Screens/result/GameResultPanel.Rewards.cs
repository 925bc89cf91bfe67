using System.Numerics;

namespace Game.Screens;

/// <summary>The rewards of the battle: its drops, the bonus for a video, and the player's progress.</summary>
public sealed partial class GameResultPanel
{
    private const int Experience = (int)ItemIdEnum.角色经验;
    /// <summary>The share of each drop that a video adds, at least one item.</summary>
    private const float VideoBonusRatio = 0.3f;

    public SceneObject rewardObj;
    public RewardItem[] rewardItems = [];
    public SceneObject obj_videoAddBtn;

    private readonly List<DropItemData> dropList = [];

    /// <summary>Adds the bonus for a video to every drop.</summary>
    public void OnClickVideoAdd() => Profile.ShowAdAndVideo((int)VideoWatchPos.ResultAddRewardPanel, () =>
    {
        var rewards = dropList.ConvertAll(drop => new RewardAttr(drop.itemId, Math.Max(1, (int)(drop.count * VideoBonusRatio))));
        foreach (var reward in rewards) Claims.Give(reward.itemId, reward.num);
        Profile.CurWatchVideo_ResultAddReward++;
        obj_videoAddBtn.Hide();
        GetNewPanel.Show(rewards, null);
    });

    /// <summary>Gives the player all drops, including those that don't fit on the screen.</summary>
    private void GetResultReward()
    {
        dropList.Clear();
        dropList.AddRange(Profile.curLevelDataItem?.GetDropResult(isClear: false) ?? []);
        for (var i = 0; i < rewardItems.Length; i++)
        {
            rewardItems[i].Object.SetActive(i < dropList.Count);
            if (i >= dropList.Count) continue;
            rewardItems[i].Show(dropList[i].itemId, dropList[i].count);
            var scale = rewardItems[i].Transform.LocalScale;
            rewardItems[i].Transform.LocalScale = Vector3.Zero;
            Tween.Scale(rewardItems[i].Transform, scale, 0.25f).Eased(Ease.OutBack).Delayed(0.6f + 0.08f * i).Unscaled();
        }
        foreach (var drop in dropList) Claims.Give(drop.itemId, drop.count);
    }

    private void RefreshVideo() => obj_videoAddBtn.SetActive(isSuccess && dropList.Count > 0
        && FreeVideo.IsOffered(VideoWatchPos.ResultAddRewardPanel)
        && Profile.CurWatchVideo_ResultAddReward <= Profile.watchVideo_ResultAddReward);

    /// <summary>Saves the progress. Only the story has levels to pass, and a worse result doesn't lower a level's stars.</summary>
    private void RefreshData()
    {
        if (isSuccess && Profile.gameMode == GameMode.剧情)
        {
            var story = StoryLine.Current;
            var isFirstWin = story.SelectedLevel > story.PassedLevel;
            if (Profile.curLevelDataItem is { data: var row }) AddExperience(row, isFirstWin);
            if (isFirstWin) story.PassedLevel = story.SelectedLevel;
            if (isFirstWin || story.Stars[story.SelectedLevel] < starCnt)
            {
                story.Stars[story.SelectedLevel] = starCnt;
                Profile.SetSaveData();
            }
        }
        RefreshExp(rollUp: true);
    }

    private void AddExperience(StageProduce_Data row, bool isFirstWin)
    {
        var gainedExperience = (int)(row.GetExperience(IsHard, isFirstWin) * (1 + Store.ExpPercentAdd()));
        txt_gain.text = $"+{Texts.Of(gainedExperience)}";
        Claims.Give(Experience, gainedExperience);
    }
}
