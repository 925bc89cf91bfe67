namespace Game.Screens;

/// <summary>A star box below the bar: closed, ready and shaking, or open.</summary>
public sealed class StarBox : Component
{
    private const float ProgressPerBox = 0.33f;

    public Image picture;
    public SceneObject obj_redPoint;
    public TweenComponent anim_box;

    public static bool IsEarned(int index, float starProgress) => starProgress >= (index + 1) * ProgressPerBox;

    public void Refresh(int index, float starProgress)
    {
        var isClaimed = DataManager.Instance.IsLevelBoxGet(index);
        var isReady = !isClaimed && IsEarned(index, starProgress);
        ImageUtil.SetSprite(picture, (isClaimed ? "UI_smallMap_box_op" : "UI_smallMap_box") + index);
        obj_redPoint.SetActive(isReady);
        picture.Transform.LocalAngles = default;
        if (isReady) anim_box.Restart();
        else anim_box.Stop();
    }
}
