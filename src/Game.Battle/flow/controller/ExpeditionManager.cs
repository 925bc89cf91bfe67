namespace Game.Battle;

/// <summary>Hides its object outside expeditions.</summary>
public sealed class ExpeditionManager : Component
{
    protected override void OnStarted()
    {
        if (DataManager.Instance.gameMode != GameMode.远征) Object.Hide();
    }
}
