namespace Game.Battle;

public enum CameraEffectType
{
    None = 0, 自定义效果 = 1,
}

/// <summary>A full-screen effect of the camera, given by its name and parameters.</summary>
public sealed class CameraEffectConfig
{
    public CameraEffectType effectType;
    public string effectSc = "";
    public int effectIndex;
    public EffectValueConfig[] effectValueSc = [];
}
