using System.Numerics;

namespace Game.Battle;

/// <summary>The number that shows the life a hero loses, or any fighter gains.</summary>
public sealed class PlayerDamageNum : FighterMark
{
    public Image[] imgNum = [];

    private Animator? myAnimator;

    protected override void OnCreated() => myAnimator = GetInChildren<Animator>(true);

    public void SetImaNum(RoleBase roleSelf, int amount)
    {
        var isWritten = IsUsualView && DigitRow.WriteFromFront(imgNum, "gethurt_", Math.Clamp(amount, 0, SingleDamageNum.MaxNumber));
        if (!isWritten)
        {
            Object.Hide();
            return;
        }
        if (roleSelf is not Enemy) myAnimator?.Play(roleSelf.IsLookRight ? "LeftDown" : "RightDown");
        PlaceOver(roleSelf.Transform.Position + new Vector3(0, BodyHeight(roleSelf, 1.2f), 0));
        HideAfter(DamageNum.showTime);
    }

    protected override void OnDisabled() => DigitRow.Hide(imgNum);
}
