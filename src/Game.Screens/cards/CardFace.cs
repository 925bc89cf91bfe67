using System.Numerics;

namespace Game.Screens;

/// <summary>A card as a picture, with its element and a frame for its stars. A card that the player doesn't have is a dark silhouette.</summary>
public sealed class CardFace : Component
{
    /// <summary>Animated faces are made for a picture six units wide.</summary>
    private const float AnimatedFaceWidth = 6;

    private static readonly Color UnownedTint = new(0.55f, 0.58f, 0.72f);

    public Image img_frame;
    public Image img_face;
    public Image? img_element;
    /// <summary>A row of stars; its width is set to the number of the card's stars.</summary>
    public Image? img_stars;
    public SceneObject? obj_missing;

    public int cardId { get; private set; }

    private SceneObject? obj_effectCard;

    public void Show(int cardId, int star, bool isOwned = true)
    {
        this.cardId = cardId;
        var row = UDataManager.GetValueById<UDataItem>(cardId);
        ImageUtil.SetSprite(img_face, isOwned ? row?.icon ?? "" : $"codex_{cardId}");
        ImageUtil.SetSprite(img_frame, $"card_{(isOwned ? star : 1)}");
        img_frame.color = isOwned ? Color.White : UnownedTint;
        if (img_element != null)
        {
            img_element.Object.SetActive(isOwned);
            ImageUtil.SetSprite(img_element, PictureNames.Element(row?.cardType ?? 0));
        }
        img_stars?.Object.SetActive(isOwned);
        if (img_stars is { Rect: { } starsRect }) starsRect.Size = starsRect.Size with { X = starsRect.Height * star };
        obj_missing?.SetActive(!isOwned);
    }

    /// <summary>Like <see cref="Show"/>, but the rarest cards have an animated face. Meant for the single card in focus.</summary>
    public void ShowAnimated(int cardId, int star)
    {
        Show(cardId, star);
        var scale = new Vector3(Rect!.Width / AnimatedFaceWidth) with { Z = 1 };
        var sortingOrder = CardSlotManager.GetParentSortingOrder(Transform) + 1;
        DataManager.Instance.ShowCard(cardId, img_face.Transform, scale, sortingOrder, img_face, ref obj_effectCard);
    }

    public void StopAnimation()
    {
        obj_effectCard.OrNull()?.Destroy();
        obj_effectCard = null;
    }

    protected override void OnDisabled() => StopAnimation();
}
