namespace Game.Screens;

/// <summary>One capsule in large, over the list from which it comes.</summary>
public sealed class CapsuleDetailInfo : Component
{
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
}
