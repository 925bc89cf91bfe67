using System.Numerics;

namespace Game.Battle;

/// <summary>Slow motion in which the player can escape a grab: nearly still at first, then back to full speed.</summary>
public sealed class SlowMotion : Component
{
    public float slowdownFactor = 0.05f;
    /// <summary>Real seconds from standstill to full speed.</summary>
    public float slowdownLength = 2;
    /// <summary>Real seconds before the game starts to speed up again.</summary>
    public float keepTm = 1;

    private const string slowMotionEffect = "StampedeSlowMotion";
    private const float NoTimeLimit = -1;

    private IDisposable? speedHold;
    private float curKeepTm;
    private float speed;

    /// <summary>
    /// Asks the player to free a caught hero. The first time, the prompt waits for him; later,
    /// time slows down for a moment instead.
    /// </summary>
    public static void OfferEscape(object sender, bool isFirstTime)
    {
        if (!isFirstTime)
        {
            BeginStruggle(sender);
            return;
        }
        UGameEventDispatcher.dispatcherEvent(sender, new StampedeStart(NoTimeLimit));
        UGameEventDispatcher.dispatcherEvent(sender, new GuideEvent(GuideSteps.QuickResponse));
    }

    /// <summary>Starts the slow motion after a hero was caught, and tells the screens how long the player has to escape.</summary>
    public static void BeginStruggle(object sender)
    {
        var slowMotion = DataManager.Instance.fightPool.Spawn(slowMotionEffect, Vector3.Zero)?.Object.Get<SlowMotion>();
        if (slowMotion != null) UGameEventDispatcher.dispatcherEvent(sender, new StampedeStart(slowMotion.keepTm));
    }

    protected override void OnEnabled()
    {
        speed = slowdownFactor;
        curKeepTm = keepTm;
        speedHold = GameSpeed.Hold(this, SpeedReason.SlowMotion, speed);
        this.Listen(EventTags.ClickToEscapeStampede, Object.Hide);
    }

    protected override void Update()
    {
        // A screen has paused the fight.
        if (Time.Scale == 0) return;
        curKeepTm -= Time.UnscaledStep;
        if (curKeepTm >= 0) return;
        speed = Math.Min(speed + Time.UnscaledStep / slowdownLength, 1);
        GameSpeed.Change(speedHold, speed);
        if (speed >= 1) Object.Hide();
    }
}
