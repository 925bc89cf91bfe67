namespace Game.Screens;

/// <summary>On a hero's face: what is left of his life today, and the stone that brings him back.</summary>
public sealed class FinalChallengeHeadIcon : Component
{
    private const float Low = 0.3f;

    /// <summary>Lies over the fallen.</summary>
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
        life.fillAmount = isFallen || UDataSupport.Instance.GetItemCount(hero) <= 0 ? 0 : Profile.FinalPlayerHpDic.TryGetValue(hero, out var left) ? left : 1;
        life.color = life.fillAmount < Low ? hurt : well;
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
        GetInParents<FinalChallengeTeam>(true)!.Refresh();
    }
}
