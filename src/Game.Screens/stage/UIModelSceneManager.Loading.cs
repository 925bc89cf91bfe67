using System.Collections;

namespace Game.Screens;

/// <summary>What the stage prepares behind the loading screen, and its progress.</summary>
public sealed partial class UIModelSceneManager
{
    private const int totalCount = 30;
    private const float LoadedProgress = 0.3f;
    private readonly FrameBudget budget = new();

    public float loadedAssetPercent { get; private set; }
    public float loadingStep { get; private set; }

    public void LoadPlayers() => StartLoading(nameof(DelaySpawnPlayer));

    public void LoadConfig() => StartLoading(nameof(DelayLoadConfig));

    /// <summary>Frees memory for a battle: removes all heroes, and stops creating more.</summary>
    public void ClearPlayers()
    {
        StopRoutine(nameof(DelaySpawnPlayer));
        uiRoleModelItem.ClearUIModel();
    }

    private void StartLoading(string routine)
    {
        loadedAssetPercent = 0;
        loadingStep = 0.01f;
        RestartRoutine(routine);
    }

    /// <summary>Creates the first models of the table, hidden. Their files are loaded in parallel.</summary>
    private IEnumerator DelaySpawnPlayer()
    {
        var heroes = (UIModelManager.Instance?.uiRole_Name ?? []).Take(totalCount).ToArray();
        var files = Array.ConvertAll(heroes, hero => Content.BeginLoad<SceneObject>(UIModelManager.PLAYER_PATH + hero.modelName));
        for (var step = 0; step < totalCount; step++)
        {
            while (budget.IsSpent || (step < files.Length && !files[step].IsDone)) yield return null;
            // A model that exists already may be on the podium by now, and must not be hidden.
            if (step < heroes.Length && !uiRoleModelItem.dir_uiModel.ContainsKey(heroes[step].itemId))
            {
                uiRoleModelItem.LoadAsset(heroes[step].itemId, show: false);
            }
            loadedAssetPercent += loadingStep;
        }
        loadedAssetPercent = LoadedProgress;
    }

    private IEnumerator DelayLoadConfig()
    {
        for (var step = 0; step < totalCount; step++)
        {
            while (budget.IsSpent) yield return null;
            // The first access loads the tables.
            if (step == 0) _ = ConfigData.Instance;
            if (step == 1) ResourcePool.InitDic();
            loadedAssetPercent += loadingStep;
        }
        loadedAssetPercent = LoadedProgress;
        ui_Wutai.Show();
    }
}
