namespace Game.Battle;

public sealed class CameraShakeSet : RoleSpawn
{
    public CameraShakeType cameraShakeType;
    public float shakeNowStrength;
    public float nowAttenuation;
    public float nowMinStrehgth;
    public float durtion;

    protected override void SubInit()
    {
        if (roleSelf is { roleBaseType: RoleBaseType.PVPPlayer }) return;
        CameraManager.Instance?.CameraShake(cameraShakeType, shakeNowStrength, nowAttenuation, nowMinStrehgth, durtion);
    }
}
