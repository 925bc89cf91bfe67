using System.Numerics;

namespace Game.Battle;

/// <summary>Camera shakes, which get weaker with each swing. They move the camera within the rig, not the rig itself.</summary>
public sealed partial class CameraManager
{
    private CameraShakeType nowShakeType;
    private float tempStrength;
    private float nowAttenuation;
    private float nowMinStrehgth;
    private float durtion;
    private float shakePhase;

    public bool isShake { get; private set; }

    /// <summary>Does nothing while another shake is running.</summary>
    public void CameraShake(CameraShakeType shakeType, float shakeStrength, float attenuation, float minStrength, float duration)
    {
        if (isShake || duration <= 0 || shakeStrength == 0) return;
        nowShakeType = shakeType;
        tempStrength = MathF.Abs(shakeStrength);
        nowAttenuation = MathF.Abs(attenuation);
        nowMinStrehgth = MathF.Abs(minStrength);
        durtion = duration;
        shakePhase = 0;
        isShake = true;
    }

    /// <summary>Starts a shake that replaces a weaker one, so that strong hits are always felt.</summary>
    public void ShakeHarder(CameraShakeType shakeType, float shakeStrength, float attenuation, float minStrength, float duration)
    {
        if (MathF.Abs(shakeStrength) > tempStrength) isShake = false;
        CameraShake(shakeType, shakeStrength, attenuation, minStrength, duration);
    }

    /// <summary>One swing takes four times the duration: one part out, two across, one back.</summary>
    private void TickShake()
    {
        if (!isShake || mainCamera is not { } camera) return;
        shakePhase += Time.Step / durtion;
        while (shakePhase >= 4 && isShake)
        {
            shakePhase -= 4;
            tempStrength -= tempStrength * nowAttenuation;
            isShake = tempStrength > nowMinStrehgth && nowAttenuation > 0;
        }
        var swing = shakePhase switch
        {
            < 1 => shakePhase,
            < 3 => 2 - shakePhase,
            _ => shakePhase - 4,
        };
        var offset = isShake ? tempStrength * swing : 0;
        camera.Transform.LocalPosition = nowShakeType switch
        {
            CameraShakeType.DepthShark => new Vector3(offset, 0, 0),
            CameraShakeType.HorizontalShark => new Vector3(0, 0, offset),
            _ => new Vector3(0, offset, 0),
        };
    }
}
