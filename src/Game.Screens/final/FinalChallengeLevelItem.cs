namespace Game.Screens;

/// <summary>A level of the final challenge, shown as a lamp on the mountain.</summary>
public sealed class FinalChallengeLevelItem : Component
{
    private const int NumberSize = 18;
    private const int SelectedNumberSize = 34;

    /// <summary>Counted from 0 at the foot of the mountain.</summary>
    public int curLevelId;
    /// <summary>The scenes of which one is drawn for the fight.</summary>
    public int[] levelSceneList = [];
    public Image levelImage;
    public Text numText;

    private static DataManager Profile => DataManager.Instance;

    public void Refresh()
    {
        var isSelected = curLevelId == Profile.selectFinalChallengeI;
        var isUnreached = curLevelId > Profile.saveFinalChallengeI + 1;
        var unselectedPicture = isUnreached ? "lamp_dark" : "lamp_lit";
        ImageUtil.SetSprite(levelImage, isSelected ? "lamp_next" : unselectedPicture);
        levelImage.SetNativeSize();
        numText.Object.SetActive(isSelected || !isUnreached);
        numText.text = Texts.Of(curLevelId + 1);
        numText.size = isSelected ? SelectedNumberSize : NumberSize;
    }

    public void OnClick()
    {
        var nextLevel = Profile.NextFinalLevel;
        if (curLevelId != nextLevel)
        {
            Tip.Show(curLevelId < nextLevel ? "关卡已通过" : "关卡未解锁");
            return;
        }
        FinalChallengeSelectPanel.Instance!.SetSelectItem(this);
        FinalChallengeSelectRolePanel.Show();
    }
}
