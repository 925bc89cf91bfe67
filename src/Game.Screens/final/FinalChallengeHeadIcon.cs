namespace Game.Screens;

/// <summary>On a hero's icon: the health that is left today, and the stone that revives the hero.</summary>
public sealed class FinalChallengeHeadIcon : Component
{
    private const float LowHpRatio = 0.3f;

    /// <summary>Covers the icon of a fallen hero.</summary>
    public SceneObject rivalObj;
    public Image life;
    public Color well = Color.White;
    public Color hurt = Color.White;

    private int id;

    private static DataManager Profile => DataManager.Instance;

    public void Refresh(int hero)
    {
        id = hero;
        var isFallen = Profile.RivalPlayerList.Contains(hero);
        rivalObj.SetActive(isFallen);
        if (isFallen || UDataSupport.Instance.GetItemCount(hero) <= 0) life.fillAmount = 0;
        else life.fillAmount = Profile.FinalPlayerHpDic.TryGetValue(hero, out var savedHp) ? savedHp : 1;
        life.color = life.fillAmount < LowHpRatio ? hurt : well;
    }

    public void OnClikRivalPlayer()
    {
        if (UDataSupport.Instance.GetItemCount((int)ItemIdEnum.复活石) < 1) Tip.Show("复活石不足");
        else FinalChallengeTipPanel.Show(id, 1, Revive);
    }

    private void Revive()
    {
        if (!Profile.ReviveFallen(id)) return;
        SoundManager.Play("mountain.colour");
        GetInParents<FinalChallengeTeam>(withHidden: true)!.Refresh();
    }
}
