using System.Numerics;

namespace Game.Battle;

/// <summary>How a hit on the monster looks and sounds.</summary>
public abstract partial class Enemy
{
    private const float FlashSeconds = 0.18f;
    private const float HpBarSeconds = 2;

    /// <summary>Outline of a monster that was hit. White marks the player's hero, red a monster about to attack.</summary>
    private static readonly Color HitOutlineColor = new(1, 0.78f, 0.24f);

    private BiontHp? myHp;
    private float showBloodtime = -1;
    private float flashEndTime;
    private bool isWhiteFlash;

    /// <summary>False after a camera shot, which hides all bars.</summary>
    private bool HasHpBar => myHp.Exists() && myHp.IsShownOver(this);

    private static Color NormalColor => GameControl.Instance?.normalColor ?? Color.White;

    public void SetHurtAC() => SoundManager.self?.PlayHit(hurtAC);

    public override void SetColor(Color color)
    {
        foreach (var part in skinAbout)
        {
            if (part.normal != null) part.normal.OwnMaterial.Color = color;
        }
    }

    public void Flash()
    {
        if (GameControl.Instance is not { } battle) return;
        SetColor(battle.hurtColor);
        isWhiteFlash = false;
        foreach (var part in skinAbout)
        {
            if (part.normal is Figure figure && figure.TryStartFlash()) isWhiteFlash = true;
        }
        SetFlashIntensity(1);
        flashEndTime = Time.Now + FlashSeconds;
    }

    /// <summary>The life bar is shown for a fixed time, which further hits don't extend.</summary>
    public virtual void ShowBlood()
    {
        if (HasHpBar || GameControl.Instance is not { biontHpObj: { Length: > 0 } template }) return;
        var height = head.LocalPosition.Y + Dice.Float(0, 0.2f);
        showBloodtime = HpBarSeconds;
        myHp = SpawnOverhead(template, height)?.Get<BiontHp>();
        myHp?.InitHp(this, height);
    }

    /// <summary>Fades the white flash, quickly at first, so that a series of hits doesn't bleach the monster.</summary>
    private void FadeFlash()
    {
        if (flashEndTime <= 0) return;
        if (Time.Now >= flashEndTime) EndFlash();
        else SetFlashIntensity(MathF.Pow((flashEndTime - Time.Now) / FlashSeconds, 3));
    }

    private void EndFlash()
    {
        flashEndTime = 0;
        SetColor(NormalColor);
        SetFlashIntensity(0);
    }

    /// <summary>Under fast hits only the outline lights up, because a large body would flicker.</summary>
    private void SetFlashIntensity(float intensity)
    {
        foreach (var part in skinAbout)
        {
            if (part.normal is not Figure figure) continue;
            figure.flash = isWhiteFlash ? intensity : 0;
            figure.halo = isWhiteFlash ? Color.Clear : HitOutlineColor.WithAlpha(intensity * 0.6f);
        }
    }

    private void HideHpBar()
    {
        if (HasHpBar) myHp!.Object.Hide();
        myHp = null;
    }

    /// <summary>Spawns a UI element over the monster.</summary>
    private SceneObject? SpawnOverhead(string template, float height)
        => DataManager.Instance.uiPool?.Spawn(template, Transform.Position + new Vector3(0, height, 0))?.Object;
}
