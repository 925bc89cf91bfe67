namespace Game.Screens;

/// <summary>The heroes of the climb, between its levels.</summary>
public sealed class FinalChallengeRevialPanel : UPanelBase<FinalChallengeRevialPanel>
{
    public FinalChallengeTeam team;

    public static void Show() => Open().Refresh();

    public void Refresh() => team.Refresh();

    public override void OnClose() => GoBack(destroyOnHide: true);
}
