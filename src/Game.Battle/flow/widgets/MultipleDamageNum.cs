using System.Numerics;

namespace Game;

/// <summary>The damage that a fighter takes, and a row for each element that came with it.</summary>
public sealed class MultipleDamageNum : FighterMark
{
    public float heightOffset;
    public Vector2 mainPosForPhysics;
    public Vector2 mainPosForOthers;
    public SingleDamageNum main;
    public SingleDamageNum[] additional = [];

    private Animator? textAnimator;

    protected override void OnCreated() => textAnimator = GetInChildren<Animator>(true);

    public void SetNum(RoleBase role, DamageType damageType, int num, List<AttrWithDamage> attrWithDamageList)
    {
        var hero = GameControl.Instance?.curPlayer;
        if (!IsSeen && hero is not { StateType: PlayerStateType.Skill or PlayerStateType.SkillForKO })
        {
            Object.Hide();
            return;
        }
        if (main.Rect is { } place) place.AnchoredPosition = damageType == DamageType.Physics ? mainPosForPhysics : mainPosForOthers;
        main.SetNum(damageType, num);
        // More elements than rows: the weakest aren't shown.
        for (var i = 0; i < Math.Min(additional.Length, attrWithDamageList.Count); i++)
        {
            var extra = attrWithDamageList[i];
            additional[i].SetNum(DamageNum.GetDamageType(extra.attrEnum), extra.damageNum);
            additional[i].Object.Show();
        }
        textAnimator?.Play(role.Transform.Position.Z < hero?.Transform.Position.Z ? "LeftDown" : "RightDown");
        Place(DamageNum.Over(role, heightOffset));
        HideAfter(DamageNum.showTime);
    }

    protected override void OnDisabled()
    {
        foreach (var row in additional) row.Object.Hide();
    }
}
