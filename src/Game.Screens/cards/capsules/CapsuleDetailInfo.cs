namespace Game.Screens;

/// <summary>The details of one capsule, shown over the list.</summary>
public sealed class CapsuleDetailInfo : Component
{
    public Text txt_capsuleName;
    public Text txt_shuxing;
    public Image img_Item;
    public SceneObject btn_up;

    public void Refresh(int capsuleId, int index)
    {
        var row = UDataManager.GetValueById<UDataItem>(capsuleId);
        ImageUtil.SetSprite(img_Item, row?.smallIcon ?? "");
        txt_capsuleName.text = row?.name ?? "";
        var capsule = new Capsule(capsuleId, index, pos: -1);
        txt_shuxing.text = CapsuleWords.Of(capsuleId, capsule.level);
        var isMaxLevel = capsule.level >= (row?.levelLimit ?? 0);
        var canUpgrade = !isMaxLevel && CapsuleMaking.Missing(capsule.upgardeMaterial) == null;
        NextButton.Highlight(btn_up, canUpgrade, isMaxLevel ? "button_off" : "button_blue");
    }
}
