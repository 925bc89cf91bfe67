namespace Game.Battle;

/// <summary>The feet with which Zor Kelb catches the hero.</summary>
public sealed class Stampede : GrabTrigger<ZorKelb>
{
    /// <summary>Players who have passed this chapter know what to do.</summary>
    private const int GrabHintChapter = 2;

    protected override bool HasCaught(ZorKelb boss) => boss.IsStampede;

    protected override void Catch(ZorKelb boss, Player hero)
    {
        var isFirstTime = DataManager.Instance.savePassChapterI < GrabHintChapter && !boss.guideOnce;
        if (isFirstTime) boss.guideOnce = true;
        SlowMotion.OfferEscape(this, isFirstTime);
        hero.SetBeStampede(boss);
        boss.IsStampede = true;
    }
}
