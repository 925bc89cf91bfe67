namespace Game.Screens;

/// <summary>The cut-in that shows two capsules merging into a skill. It pauses the battle.</summary>
public sealed class CapsuleRonghe : Component
{
    /// <summary>The resulting skill.</summary>
    public Image curMaterial;
    public Image materialArray01;
    public Image materialArray02;

    public void Init(CapsuleLinkSkill curskill)
    {
        ImageUtil.SetSprite(curMaterial, curskill.icon);
        var capsules = curskill.linkId;
        ShowCapsule(materialArray01, capsules[0]);
        ShowCapsule(materialArray02, capsules[^1]);
    }

    protected override void OnCreated() => Get<TweenComponent>()!.OnDone(Object.Hide);

    protected override void OnEnabled() => GameSpeed.Hold(this, SpeedReason.Pause, scale: 0);

    private static void ShowCapsule(Image image, int capsule)
        => ImageUtil.SetSprite(image, UDataManager.GetValueById<UDataItem>(capsule)?.icon ?? "");
}
