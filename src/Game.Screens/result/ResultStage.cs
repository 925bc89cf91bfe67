namespace Game.Screens;

/// <summary>The background of a result: victory or defeat, and the hero who fought.</summary>
public sealed class ResultStage : Component
{
    public SceneObject successTip;
    public SceneObject failTip;
    public Image img_hero;
    public Text txt_hero;

    public void Show(bool isSuccess) => Show(isSuccess, (int)DataManager.Instance.CurPlayerId);

    public void Show(bool isSuccess, int hero)
    {
        successTip.SetActive(isSuccess);
        failTip.SetActive(!isSuccess);
        ImageUtil.SetSprite(img_hero, PictureNames.Figure(hero));
        img_hero.color = isSuccess ? Color.White : Palette.Faded;
        txt_hero.text = UDataSupport.Instance.GetItemName(hero);
    }
}
