using System.Numerics;

namespace Game.Data;

public static partial class DataManagerExternal
{
    public const string effectCardPath = "UIPrefabs/LMRCard/";

    /// <summary>
    /// Shows a card's picture, and its animated face if it has one. The caller keeps that object in <paramref name="obj_effectCard"/> between
    /// calls; for a card without an animated face it is only hidden.
    /// </summary>
    public static void ShowCard(
        this DataManager instance, int cardId, Transform parent, Vector3 scaleValue, int sortOrder, Image cardIcon,
        ref SceneObject? obj_effectCard)
    {
        if (obj_effectCard.Exists()) obj_effectCard.Hide();
        ImageUtil.SetSprite(cardIcon, UDataManager.GetValueById<UDataItem>(cardId)?.icon ?? "");
        if (cardId == 0 || !Enum.IsDefined((EffectCard)cardId)) return;

        if (obj_effectCard.Exists()) obj_effectCard.Destroy();
        obj_effectCard = Content.Template(effectCardPath + (EffectCard)cardId)?.Copy(parent);
        if (obj_effectCard == null) return;
        obj_effectCard.Transform.LocalPosition = new Vector3(0, 0, -1);
        obj_effectCard.Transform.LocalScale = scaleValue;
        foreach (var renderer in obj_effectCard.GetAllInChildren<Renderer>(true)) renderer.order = sortOrder;
    }
}
