namespace Game.Battle;

/// <summary>The feet with which Zor Kelb catches the hero.</summary>
public sealed class Stampede : GrabTrigger<ZorKelb>
{
    /// <summary>Players who have passed this chapter know what to do.</summary>
    private const int KnowsGrabs = 2;
    private const float Unlimited = -1;

    protected override bool HasCaught(ZorKelb boss) => boss.IsStampede;

    protected override void Catch(ZorKelb boss, Player hero)
    {
        Warn(boss);
        hero.SetBeStampede(boss);
        boss.IsStampede = true;
    }

    /// <summary>The first time, the prompt waits for the player. Later, time slows down for a moment instead.</summary>
    private void Warn(ZorKelb boss)
    {
        if (DataManager.Instance.savePassChapterI < KnowsGrabs && !boss.guideOnce)
        {
            boss.guideOnce = true;
            UGameEventDispatcher.dispatcherEvent(this, new StampedeStart(Unlimited));
            UGameEventDispatcher.dispatcherEvent(this, new GuideEvent(GuideSteps.QuickResponse));
            return;
        }
        SlowMotion.BeginStruggle(this);
    }
}
