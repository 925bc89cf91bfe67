using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>Shows one hero at a time, in the given skin. Each model is created once and kept.</summary>
public sealed class UIModelItem : Component
{
    public ModelType type;
    /// <summary>The parents of the models, by roster slot. A slot without one uses the first, or this object.</summary>
    public Transform[] tF_UIModelParent = [];

    /// <summary>The models by hero or skin.</summary>
    public Dictionary<int, SceneObject> dir_uiModel { get; } = [];
    /// <summary>The model that was requested last; -1 for none.</summary>
    public int curUIModelId { get; private set; } = -1;

    private readonly HashSet<int> loadingIds = [];

    /// <summary>Shows a hero in the skin <paramref name="index"/>. 0 is the hero without a skin, a negative number the equipped skin.</summary>
    public void ShowUIModel(int itemId, int index, bool async)
    {
        if (index < 0) index = DataManager.Instance.GetSkinIndex(itemId);
        if (index > 0) itemId = DataManager.Instance.GetSkinId(itemId, index);
        DravoLog.Log($"itemId : {itemId} curUIModelId: {curUIModelId}dir_uiModel {dir_uiModel.Count}");
        if (itemId == curUIModelId && LoadedModel(itemId) is { ActiveSelf: true } shownModel)
        {
            PlaceOnScreen(shownModel);
            return;
        }
        LoadedModel(curUIModelId)?.Hide();
        curUIModelId = itemId;
        if (async) LoadAssetAsync(itemId, show: true);
        else LoadAsset(itemId, show: true);
    }

    public void LoadAsset(int itemId, bool show)
    {
        if (LoadedModel(itemId) is { } loadedModel) Show(loadedModel, show);
        else if (type == ModelType.Player && FindTemplate(itemId) is { } model) AddModel(itemId, model, show);
    }

    /// <summary>Loads the model without blocking a frame. If another one was requested meanwhile, it stays hidden.</summary>
    public void LoadAssetAsync(int itemId, bool show)
    {
        if (LoadedModel(itemId) is { } loadedModel) Show(loadedModel, show);
        else if (type == ModelType.Player && loadingIds.Add(itemId)) StartRoutine(LoadModelAsync(itemId, show));
    }

    public void ClearUIModel()
    {
        foreach (var model in dir_uiModel.Values) model.Destroy();
        dir_uiModel.Clear();
    }

    private IEnumerator LoadModelAsync(int itemId, bool show)
    {
        var previousId = curUIModelId;
        if (FindOnStage(itemId) == null && UIModelManager.Instance?.PathOf(itemId) is { } path) yield return Content.BeginLoad<SceneObject>(path);
        loadingIds.Remove(itemId);
        if (LoadedModel(itemId) != null || FindTemplate(itemId) is not { } model) yield break;
        var isStillRequested = curUIModelId == itemId || curUIModelId == previousId;
        AddModel(itemId, model, show && isStillRequested);
    }

    private SceneObject? LoadedModel(int itemId) => dir_uiModel.GetValueOrDefault(itemId).OrNull();

    /// <summary>The model on the menu stage, if there is one: a copy of it needs no loading.</summary>
    private SceneObject? FindOnStage(int itemId)
        => UIModelSceneManager.Instance is { } stage && stage.uiRoleModelItem != this ? stage.uiRoleModelItem.LoadedModel(itemId) : null;

    private SceneObject? FindTemplate(int itemId)
        => FindOnStage(itemId) ?? (UIModelManager.Instance?.PathOf(itemId) is { } path ? Content.Template(path) : null);

    private void AddModel(int itemId, SceneObject original, bool show)
    {
        var model = original.Copy(ParentOf(itemId));
        var transform = model.Transform;
        transform.LocalPosition = Vector3.Zero;
        transform.LocalScale = Vector3.One;
        transform.LocalRotation = Quaternion.Identity;
        Show(model, show);
        dir_uiModel[itemId] = model;
    }

    private void Show(SceneObject model, bool show)
    {
        if (show) PlaceOnScreen(model);
        model.SetActive(show);
    }

    /// <summary>
    /// On a screen, the model is drawn in front of its holder's canvas, and behind the canvases above that one. Its ring on the ground is
    /// hidden: a screen would show it from the side, as a line.
    /// </summary>
    private void PlaceOnScreen(SceneObject model)
    {
        if (GetInParents<Canvas>(withHidden: true) is not { } canvas) return;
        model.Find("body/pool")?.Hide();
        URelativeLayer.PlaceAbove(model, canvas, canvasOffset: 0, rendererOffset: 0);
    }

    private Transform? ParentOf(int itemId)
    {
        var data = DataManager.Instance;
        var owner = data.GetPlayerIdBySkinId(itemId);
        for (var slot = 0; slot < data._savePlayers.Length; slot++)
        {
            var hero = (int)data.GetPlayerItemId(slot);
            if (hero != itemId && hero != owner) continue;
            return tF_UIModelParent.ElementAtOrDefault(slot) ?? tF_UIModelParent.FirstOrDefault() ?? Transform;
        }
        return null;
    }
}
