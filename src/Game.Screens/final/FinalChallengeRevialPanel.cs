namespace Game.Screens;

/// <summary>The heroes of the final challenge, shown between its levels.</summary>
public sealed class FinalChallengeRevialPanel : UPanelBase<FinalChallengeRevialPanel>
{
    public FinalChallengeTeam team;
    /// <summary>For testing: all levels up to this one count as won.</summary>
    public int testLevel = 1;

    public static void Show() => Open().Refresh();

    public void Refresh() => team.Refresh();

    public void TestLastLevel() => DataManager.Instance.SaveFinalLevel(testLevel);

    public override void OnClose() => GoBack(destroyOnHide: true);
}
