namespace Game.Screens;

/// <summary>Sweeps: a level with all stars can pay its rewards without being played.</summary>
public sealed partial class LevelPreparePanel
{
    private const int MaxStars = 3;

    public void OnClickToSaoDang()
    {
        if (Profile.gameDiffculty is not (GameDiffculty.easy or GameDiffculty.hard))
        {
            DravoLog.Error("关卡难度有问题");
            return;
        }
        if (StoryLine.Current.Stars[StoryLine.Current.SelectedLevel] >= MaxStars) PushPanel.OfferSweep();
        else Tip.Show(Profile.gameDiffculty == GameDiffculty.hard ? "到达3星条件，才能扫荡" : "达到3星条件，才能扫荡");
    }
}
