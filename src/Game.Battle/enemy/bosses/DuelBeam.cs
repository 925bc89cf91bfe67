namespace Game.Battle;

/// <summary>A beam that is shown until the laser duel is decided.</summary>
public sealed class DuelBeam : Component
{
    protected override void OnEnabled() => this.Listen<BossLaserQTEEvent>(BossLaserQTEEvent.EVENT_TAG, evt =>
    {
        if (evt.info.step is LaserQTEStep.Success or LaserQTEStep.Fail) Object.Hide();
    });
}
