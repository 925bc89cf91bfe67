namespace Game.Battle;

/// <summary>A beam shines until the duel of lasers is decided.</summary>
public sealed class DuelBeam : Component
{
    protected override void OnEnabled() => this.Listen<BossLaserQTEEvent>(BossLaserQTEEvent.EVENT_TAG, evt =>
    {
        if (evt.info.step is LaserQTEStep.Success or LaserQTEStep.Fail) Object.Hide();
    });
}
