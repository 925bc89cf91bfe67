namespace Game.Battle;

/// <summary>It comes flying.</summary>
public sealed class ComeZorKelb : ComeBoss
{
    private const int KnowsAirAttacks = 2;

    protected override void StateEnter()
    {
        base.StateEnter();
        var place = target.Transform.Position;
        target.Transform.Position = place with { X = target.trackX, Y = ((ZorKelb)target).normalHeight };
        target.IsGravity = false;
    }

    protected override void AfterCome()
    {
        target.IsBorned = true;
        ((ZorKelb)target).BeginFlight();
        ((ZorKelb)target).teachesAirAttack = DataManager.Instance.savePassChapterI < KnowsAirAttacks;
    }
}
