using System.Numerics;

namespace Game.Screens;

/// <summary>A hero who steps out of the ring: first as a silhouette against its light, then in full.</summary>
public sealed class HeroEntrance : Component
{
    /// <summary>The height to which heroes of any build are scaled.</summary>
    private const float ModelHeight = 540;
    private const float DistantScale = 0.72f;
    private static readonly Color SilhouetteColor = new(0.03f, 0.04f, 0.12f);

    public UIModelItem modelItem;
    /// <summary>The plate on which the hero stands. The silhouette has none.</summary>
    public SceneObject obj_plate;
    public SceneObject[] obj_stars = [];

    /// <summary>The hero that is shown in full; 0 while there is none, or only the silhouette.</summary>
    public int ShownHero { get; private set; }

    private SceneObject? Model => modelItem.dir_uiModel.GetValueOrDefault(modelItem.curUIModelId);

    public static void Preload(int heroId)
    {
        if (UIModelManager.Instance?.PathOf(heroId) is { } path) Content.BeginLoad<SceneObject>(path);
    }

    public void Hide()
    {
        ShownHero = 0;
        Object.Hide();
    }

    /// <summary>Shows the hero's silhouette, which comes nearer.</summary>
    public void Approach(int heroId, float x, float seconds)
    {
        PlaceHero(heroId, x);
        ShownHero = 0;
        obj_plate.Hide();
        SetCoat(SilhouetteColor);
        modelItem.Transform.LocalScale = new Vector3(DistantScale);
        Tween.Scale(modelItem.Transform, 0.9f, seconds).Eased(Ease.OutCubic).Unscaled();
    }

    public void Show(int heroId, float x)
    {
        PlaceHero(heroId, x);
        ShownHero = heroId;
        obj_plate.Show();
        SetCoat(SilhouetteColor.WithAlpha(0));
        Model?.Get<UIRole>()?.SetModelAnim(ModelAnimType.UiShow, onlyIdle: false);
        Tween.Scale(modelItem.Transform, 1, 0.3f).Eased(Ease.OutBack).Unscaled();
        var stars = UDataManager.GetValueById<UDataItem>(heroId)?.stars ?? 0;
        for (var i = 0; i < obj_stars.Length; i++) obj_stars[i].SetActive(i < stars);
    }

    private void PlaceHero(int heroId, float x)
    {
        Object.Show();
        Rect!.AnchoredPosition = Rect.AnchoredPosition with { X = x };
        Tween.KillAll(modelItem.Transform);
        modelItem.ShowUIModel(heroId, index: 0, async: false);
        if (Model?.GetInChildren<Figure>(withHidden: true)?.model is not { } body) return;
        Model.Transform.Parent!.LocalScale = new Vector3(ModelHeight / body.Meshes[0].Max.Y);
    }

    private void SetCoat(Color coat)
    {
        foreach (var figure in Model?.GetAllInChildren<Figure>(withHidden: true) ?? []) figure.coat = coat;
    }
}
