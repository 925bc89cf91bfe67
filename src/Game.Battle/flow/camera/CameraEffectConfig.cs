namespace Game.Battle;

public enum CameraEffectType
{
    None = 0, 自定义效果 = 1,
}

/// <summary>An effect over the picture, by its name and values.</summary>
public sealed class CameraEffectConfig
{
    public CameraEffectType effectType;
    public string effectSc = "";
    public int effectIndex;
    public EffectValueConfig[] effectValueSc = [];
}
