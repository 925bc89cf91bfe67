using System.Numerics;

namespace Game.Screens;

/// <summary>A card as a picture: framed by its stars, with its element. Whoever isn't there yet is a dark shape.</summary>
public sealed class CardFace : Component
{
    /// <summary>A moving face belongs to a picture six units wide.</summary>
    private const float UnitsWide = 6;

    private static readonly Color InTheDark = new(0.55f, 0.58f, 0.72f);

    public Image img_frame;
    public Image img_face;
    public Image? img_element;
    /// <summary>As wide as the card has stars.</summary>
    public Image? img_stars;
    public SceneObject? obj_missing;

    public int cardId { get; private set; }

    private SceneObject? obj_effectCard;

    public void Show(int cardId, int star, bool isThere = true)
    {
        this.cardId = cardId;
        var row = UDataManager.GetValueById<UDataItem>(cardId);
        ImageUtil.SetSprite(img_face, isThere ? row?.icon ?? "" : $"codex_{cardId}");
        ImageUtil.SetSprite(img_frame, $"card_{(isThere ? star : 1)}");
        img_frame.color = isThere ? Color.White : InTheDark;
        if (img_element != null)
        {
            img_element.Object.SetActive(isThere);
            ImageUtil.SetSprite(img_element, PictureNames.Element(row?.cardType ?? 0));
        }
        img_stars?.Object.SetActive(isThere);
        if (img_stars is { Rect: { } line }) line.Size = line.Size with { X = line.Height * star };
        obj_missing?.SetActive(!isThere);
    }

    /// <summary>For the one card that is looked at: the face of the rarest moves.</summary>
    public void ShowMoving(int cardId, int star)
    {
        Show(cardId, star);
        var scale = new Vector3(Rect!.Width / UnitsWide) with { Z = 1 };
        DataManager.Instance.ShowCard(cardId, img_face.Transform, scale, CardSlotManager.GetParentSortingOrder(Transform) + 1, img_face, ref obj_effectCard);
    }

    public void StopMoving()
    {
        obj_effectCard.OrNull()?.Destroy();
        obj_effectCard = null;
    }

    protected override void OnDisabled() => StopMoving();
}
