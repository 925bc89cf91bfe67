using System.Numerics;

namespace Game.Screens;

/// <summary>One capsule in large, over the list from which it comes.</summary>
public sealed class CapsuleDetailInfo : Component
{
    /// <summary>Its middle stays this far from the edges, as a part of the screen.</summary>
    private const float Edge = 0.15f;

    public Text txt_capsuleName;
    public Text txt_shuxing;
    public Image img_Item;

    public void Refresh(int capsuleId, int index)
    {
        var row = UDataManager.GetValueById<UDataItem>(capsuleId);
        ImageUtil.SetSprite(img_Item, row?.smallIcon ?? "");
        txt_capsuleName.text = row?.name ?? "";
        txt_shuxing.text = CapsuleWords.Of(capsuleId, UDataSupport.Instance.GetCapsuleLevel(capsuleId, index));
    }

    public void StayOnScreen()
    {
        var at = UISystem.WorldToScreen(Transform.Position);
        var inside = Vector2.Clamp(at, UISystem.ScreenSize * Edge, UISystem.ScreenSize * (1 - Edge));
        if (inside != at) Transform.Position = UISystem.ScreenToWorld(inside) with { Z = Transform.Position.Z };
    }
}
