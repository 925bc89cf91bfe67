namespace Game.Screens;

/// <summary>A star box below the bar: closed, ready and shaking, or open.</summary>
public sealed class StarBox : Component
{
    private const float StepOfTheBar = 0.33f;

    public Image picture;
    public SceneObject obj_redPoint;
    public TweenComponent anim_box;

    public static bool IsEarned(int index, float stars) => stars >= (index + 1) * StepOfTheBar;

    public void Refresh(int index, float stars)
    {
        var isTaken = DataManager.Instance.IsLevelBoxGet(index);
        var isReady = !isTaken && IsEarned(index, stars);
        ImageUtil.SetSprite(picture, (isTaken ? "UI_smallMap_box_op" : "UI_smallMap_box") + index);
        obj_redPoint.SetActive(isReady);
        picture.Transform.LocalAngles = default;
        if (isReady) anim_box.Restart();
        else anim_box.Stop();
    }
}
