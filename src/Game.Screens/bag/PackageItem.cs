namespace Game.Screens;

/// <summary>A cell in one of the bag's lists: an item in the frame of its star grade, or empty.</summary>
public abstract class PackageItem : Component
{
    public Image icon;
    public Image img_star;
    public SceneObject selectObj;

    public int itemId { get; protected set; }

    protected static PackagePanel Bag => PackagePanel.Instance!;

    /// <summary>Shows an empty cell.</summary>
    public virtual void Init()
    {
        selectObj.Hide();
        icon.Object.Hide();
        img_star.Object.Hide();
    }

    public abstract void ShowDetail();

    protected void SelectItem()
    {
        if (!icon.Object.ActiveSelf) return;
        SoundManager.self.SetEffectAC(SoundManager.self.selectSound);
        ShowDetail();
    }

    protected void Show(int itemId, string picture, int stars)
    {
        this.itemId = itemId;
        selectObj.Hide();
        icon.Object.Show();
        img_star.Object.Show();
        ImageUtil.SetSprite(icon, picture);
        ImageUtil.SetSprite(img_star, PictureNames.Frame(stars));
    }
}
