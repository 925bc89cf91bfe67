namespace Game.Screens;

/// <summary>The rules of the final challenge.</summary>
public sealed class FinalChallengeInfoPanel : UPanelBase<FinalChallengeInfoPanel>
{
    public static void Show() => Open();

    public override void OnClose() => HidePanelSelf();
}
