using System.Numerics;

namespace Game;

/// <summary>The damage that a fighter takes, and a row for each element that came with it.</summary>
public sealed class MultipleDamageNum : FighterMark
{
    /// <summary>What a number takes, and each row below it.</summary>
    private static readonly Vector2 Space = new(100, 42);
    private const float RowSpace = 26;
    /// <summary>Older numbers have moved on.</summary>
    private const float SameString = 0.35f;
    private const int MostRows = 3;

    private static readonly List<MultipleDamageNum> crowd = [];

    public float heightOffset;
    public Vector2 mainPosForPhysics;
    public Vector2 mainPosForOthers;
    public SingleDamageNum main;
    public SingleDamageNum[] additional = [];

    private Animator? textAnimator;
    private float shownAt;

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
        StandClear(Space.Y + RowSpace * Math.Min(additional.Length, attrWithDamageList.Count));
        HideAfter(DamageNum.showTime);
    }

    /// <summary>A crowd that stands in one place is wounded together, and often: the numbers rise above each other.</summary>
    private void StandClear(float height)
    {
        shownAt = Time.Now;
        var place = Transform.LocalPosition;
        for (var i = crowd.Count - 1; i >= 0; i--)
        {
            if (!crowd[i].Exists() || crowd[i] == this || MathF.Abs(shownAt - crowd[i].shownAt) > SameString) crowd.RemoveAt(i);
        }
        var rows = 0;
        foreach (var other in crowd)
        {
            var way = place - other.Transform.LocalPosition;
            if (rows == MostRows || MathF.Abs(way.X) > Space.X || MathF.Abs(way.Y) >= height) continue;
            place.Y = other.Transform.LocalPosition.Y + height;
            rows++;
        }
        Transform.LocalPosition = place;
        crowd.Add(this);
    }

    protected override void OnDisabled()
    {
        foreach (var row in additional) row.Object.Hide();
    }
}
