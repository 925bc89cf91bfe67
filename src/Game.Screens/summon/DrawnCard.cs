using System.Numerics;

namespace Game.Screens;

/// <summary>Shows any drawn item as a card, which lies face down until it is turned over.</summary>
public sealed class DrawnCard : Component
{
    private const float HalfFlipSeconds = 0.13f;
    private const float MovingFaceSize = 6;

    /// <summary>Holds the back and the front. Only this part turns, so that the card itself can move and grow at the same time.</summary>
    public Transform sheet;
    public SceneObject obj_back;
    public SceneObject obj_front;
    /// <summary>The background of items that aren't cards.</summary>
    public Image img_ground;
    public Image img_item;
    /// <summary>The picture on a hero's pieces. It ends at his chest, so it stands on the card's lower edge.</summary>
    public Image img_hero;
    public Image cardIcon;
    public Image img_frame;
    public Image img_element;
    public SceneObject obj_piece;
    public SceneObject obj_starParent;
    public SceneObject[] obj_stars = [];
    public Text txt_num;
    /// <summary>Light that comes out from under the card.</summary>
    public Image img_leak;
    /// <summary>Rays from the card's edges, until it is turned over.</summary>
    public Image img_edge;
    public Image img_flash;
    /// <summary>A beam of light on a card in a row.</summary>
    public Image img_beam;

    private SceneObject? movingFace;

    public int Stars { get; private set; }
    public bool IsOpen { get; private set; }

    private Color GlowColor => Palette.OfStars(Stars);

    public void Deal(int itemId, int count)
    {
        Stars = UDataManager.GetValueById<UDataItem>(itemId)?.stars ?? 1;
        object[] animatedParts = [sheet, img_leak, img_leak.Transform, img_edge, img_flash, img_flash.Transform, img_beam.Transform];
        foreach (var part in animatedParts) Tween.KillAll(part);
        sheet.LocalScale = Vector3.One;
        img_leak.Transform.LocalScale = Vector3.One;
        img_leak.color = GlowColor.WithAlpha(0);
        img_edge.color = GlowColor.WithAlpha(0);
        img_flash.color = Color.White.WithAlpha(0);
        img_beam.color = GlowColor;
        img_beam.Transform.LocalScale = new Vector3(1, 0, 1);
        ShowFace(itemId, count);
        // Otherwise it would still be missing right after the turn.
        foreach (var picture in (Image[])[cardIcon, img_item, img_hero]) picture.sprite?.Picture.ReadAhead();
        SetOpen(false);
    }

    /// <summary>Raises the card, with a light that hints at the result before it is turned over.</summary>
    public void HintGlow(float strength, float seconds)
    {
        Tween.Fade(img_leak, strength, seconds).Unscaled();
        Tween.Fade(img_edge, strength * strength, seconds * 2).Unscaled();
        Tween.Scale(img_leak.Transform, 1 + strength * 0.4f, seconds * 3).Eased(Ease.OutQuad).Unscaled();
        Tween.Scale(sheet, 1.05f, seconds * 2).Eased(Ease.OutQuad).Unscaled();
    }

    public void Flip()
    {
        if (IsOpen) return;
        IsOpen = true;
        Tween.KillAll(sheet);
        Tween.Sequence(sheet)
            .Then(Tween.Scale(sheet, new Vector3(0, 1.06f, 1), HalfFlipSeconds).Eased(Ease.InQuad).OnDone(() =>
            {
                SetOpen(true);
                Flash();
            }))
            .Then(Tween.Scale(sheet, Vector3.One, HalfFlipSeconds * 1.6f).Eased(Ease.OutBack)).Unscaled();
    }

    /// <summary>Shows the front at once.</summary>
    public void Open()
    {
        Tween.KillAll(sheet);
        Tween.KillAll(img_edge);
        sheet.LocalScale = Vector3.One;
        img_edge.color = GlowColor.WithAlpha(0);
        SetOpen(true);
    }

    public void RaiseBeam(float height)
    {
        img_beam.Rect!.Size = img_beam.Rect.Size with { Y = height };
        Tween.Scale(img_beam.Transform, Vector3.One, 0.4f).Eased(Ease.OutCubic).Unscaled();
    }

    private void SetOpen(bool isOpen)
    {
        IsOpen = isOpen;
        obj_back.SetActive(!isOpen);
        obj_front.SetActive(isOpen);
    }

    private void Flash()
    {
        img_flash.color = Color.Lerp(GlowColor, Color.White, 0.5f);
        img_flash.Transform.LocalScale = new Vector3(0.3f);
        Tween.Scale(img_flash.Transform, 1 + Stars * 0.14f, 0.3f).Eased(Ease.OutCubic).Unscaled();
        Tween.Fade(img_flash, 0, 0.35f).Eased(Ease.InQuad).Unscaled();
        foreach (var part in (object[])[img_leak, img_leak.Transform, img_edge]) Tween.KillAll(part);
        img_leak.color = GlowColor.WithAlpha(0.2f + Stars * 0.15f);
        Tween.Scale(img_leak.Transform, 1, 0.3f).Unscaled();
        Tween.Fade(img_edge, 0, 0.3f).Unscaled();
    }

    private void ShowFace(int itemId, int count)
    {
        var isCard = ItemRange.IsCard(itemId);
        var row = UDataManager.GetValueById<UDataItem>(itemId);
        foreach (var part in (Component[])[cardIcon, img_frame, img_element]) part.Object.SetActive(isCard);
        img_ground.Object.SetActive(!isCard);
        obj_starParent.SetActive(isCard);
        obj_piece.SetActive(DataManager.Instance.IsPiece(itemId));
        txt_num.Object.SetActive(count > 1);
        txt_num.text = Texts.Of(count);
        movingFace?.Hide();
        if (!isCard)
        {
            ImageUtil.SetSprite(img_ground, "card_" + Texts.Of(Math.Clamp(Stars, 1, 5)));
            var isHero = DataManager.Instance.PlayerPieceIds.Contains(itemId);
            img_item.Object.SetActive(!isHero);
            img_hero.Object.SetActive(isHero);
            ImageUtil.SetSprite(isHero ? img_hero : img_item, row?.icon ?? "");
            return;
        }
        for (var i = 0; i < obj_stars.Length; i++) obj_stars[i].SetActive(i < Stars);
        ImageUtil.SetSprite(img_frame, "draw_frame_" + Texts.Of(Stars));
        ImageUtil.SetSprite(img_element, "UI_equipCard_sx_" + Texts.Of((row?.cardType ?? 0) + 1));
        var faceScale = new Vector3(cardIcon.Rect!.Width / MovingFaceSize);
        DataManager.Instance.ShowCard(itemId, cardIcon.Transform, faceScale, sortOrder: 0, cardIcon, ref movingFace);
        if (movingFace != null) URelativeLayer.PlaceAbove(movingFace, GetInParents<Canvas>(withHidden: true), canvasOffset: 0, rendererOffset: 0);
    }
}
