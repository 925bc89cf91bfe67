using System.Numerics;

namespace Game;

/// <summary>A hero steps out of the ring in person.</summary>
public sealed class HeroEntrance : Component
{
    /// <summary>From head to foot, whatever his build.</summary>
    private const float Height = 540;

    public UIModelItem modelItem;
    public SceneObject[] obj_stars = [];

    public static void ReadAhead(int heroId)
    {
        if (UIModelManager.Instance?.PathOf(heroId) is { } path) Content.Begin<SceneObject>(path);
    }

    public void Show(int heroId, float x)
    {
        Object.Show();
        Rect!.AnchoredPosition = Rect.AnchoredPosition with { X = x };
        modelItem.ShowUIModel(heroId, 0, false);
        if (modelItem.dir_uiModel.GetValueOrDefault(heroId) is { } hero)
        {
            if (hero.GetInChildren<Figure>(true)?.model is { } model) hero.Transform.Parent!.LocalScale = new Vector3(Height / model.Meshes[0].Max.Y);
            hero.Get<UIRole>()?.SetModelAnim(ModelAnimType.UiShow, false);
        }
        var stars = UDataManager.GetValueById<UDataItem>(heroId)?.stars ?? 0;
        for (var i = 0; i < obj_stars.Length; i++) obj_stars[i].SetActive(i < stars);
    }
}
