namespace Game.Battle;

/// <summary>Changes the fog while a skill's effect is shown.</summary>
public sealed class SkillFogEffect : Component
{
    private const float FadeSeconds = 1;

    public bool isOpenFog;
    /// <summary>Whether the scene's own fog is restored at the end.</summary>
    public bool isFogTemp = true;
    /// <summary>Uses <see cref="fogSetting"/> instead of only switching the fog on or off.</summary>
    public bool isCoverConfig;
    public FogSettingConfig fogSetting = new();

    protected override void OnEnabled()
    {
        if (!isCoverConfig)
        {
            EnvirmentManager.Instance?.SwitchFog(isOpenFog);
            return;
        }
        var fog = new SceneFogConfig
        {
            isOpen = isOpenFog,
            fogColor = fogSetting.fogColor,
            startDis = fogSetting.startDis,
            endDis = fogSetting.endDis,
        };
        EnvirmentManager.Instance?.SetFog(fog, FadeSeconds, true);
    }

    protected override void OnDisabled()
    {
        if (isFogTemp) EnvirmentManager.Instance?.ResumeFog();
    }
}
