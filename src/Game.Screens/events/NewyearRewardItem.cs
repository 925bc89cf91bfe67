using System.Numerics;

namespace Game.Screens;

/// <summary>A lantern and its reward.</summary>
public sealed class NewyearRewardItem : Component
{
    /// <summary>Today's lantern is the largest.</summary>
    private const float TodaysScale = 1.3f;

    public RewardItem item;
    public SceneObject alreadyGetObj;
    public SceneObject canGetObj;
    /// <summary>The light behind a claimed reward.</summary>
    public SceneObject obj_lit;

    public void Init(RewardAttr attr, bool isClaimed, bool canGet)
    {
        alreadyGetObj.SetActive(isClaimed);
        obj_lit.SetActive(isClaimed);
        canGetObj.SetActive(canGet);
        Transform.LocalScale = new Vector3(canGet ? TodaysScale : 1);
        item.Init(attr, encode: true, size: 60);
    }
}
