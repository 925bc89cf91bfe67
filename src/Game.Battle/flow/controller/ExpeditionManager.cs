namespace Game.Battle;

/// <summary>On objects that only expeditions have.</summary>
public sealed class ExpeditionManager : Component
{
    protected override void OnStarted()
    {
        if (DataManager.Instance.gameMode != GameMode.远征) Object.Hide();
    }
}
