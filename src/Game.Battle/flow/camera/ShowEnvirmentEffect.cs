namespace Game.Battle;

public enum EnvirmentEffectType
{
    none = 0, 时间特效 = 1, 相机特效 = 2, 场景特效 = 3,
}

/// <summary>One effect of a skill on time, camera or scene.</summary>
public sealed class EnvirmentEffectConfig
{
    public EnvirmentEffectType envirmentType;
    public float speed;
    public float duration;
    public SceneFogConfig? fogConfig;
    public Color targetColor;
    public CameraEffectConfig cameraConfig = new();
    public float timeScale = 1;
}

/// <summary>Changes time, picture or scene during a skill of the player's hero. Skipped at low quality.</summary>
public sealed class ShowEnvirmentEffect : Component
{
    public List<EnvirmentEffectConfig> envirmentConfigs = [];

    protected override void OnEnabled()
    {
        if (DeviceQualitySettings.level <= QualityLevel.Low || GetInParents<Player>(true) is not { IsUser: true }) return;
        foreach (var effect in envirmentConfigs)
        {
            switch (effect.envirmentType)
            {
                case EnvirmentEffectType.时间特效: EnvirmentManager.Instance?.StartTimeScale(effect.timeScale, effect.duration); break;
                case EnvirmentEffectType.相机特效: CameraManager.Instance?.SetCameraEffect(effect.cameraConfig, effect.speed, effect.duration); break;
                case EnvirmentEffectType.场景特效:
                    EnvirmentManager.Instance?.SetColor(effect.targetColor, effect.fogConfig, effect.speed, effect.duration);
                    break;
            }
        }
    }
}
