namespace Game.Battle;

/// <summary>The boss enters flying.</summary>
public sealed class ComeZorKelb : ComeBoss
{
    private const int JumpAttackHintChapter = 2;

    protected override void StateEnter()
    {
        base.StateEnter();
        var position = target.Transform.Position;
        target.Transform.Position = position with { X = target.trackX, Y = ((ZorKelb)target).normalHeight };
        target.IsGravity = false;
    }

    protected override void AfterCome()
    {
        target.IsBorned = true;
        ((ZorKelb)target).BeginFlight();
        if (DataManager.Instance.savePassChapterI >= JumpAttackHintChapter) return;
        UGameEventDispatcher.dispatcherEvent(this, new GuideEvent(GuideSteps.JumpAttack));
    }
}
