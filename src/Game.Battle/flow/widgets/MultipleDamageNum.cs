using System.Numerics;

namespace Game.Battle;

/// <summary>Damage numbers of a hit: the main damage, and a row for each element that came with it.</summary>
public sealed class MultipleDamageNum : FighterMark
{
    /// <summary>Size of a number with its sign, and height of each row below it.</summary>
    private static readonly Vector2 NumberSize = new(128, 42);
    private const float RowSpace = 26;
    private const float Gap = 6;
    /// <summary>How far each number flies to its side.</summary>
    private const float SideFlight = 35;
    /// <summary>Seconds during which a number must not be covered. Older ones fade.</summary>
    private const float ReadFor = 0.4f;
    /// <summary>How far numbers are stacked above the target before they are placed beside it.</summary>
    private const float MostRise = 90;

    private static readonly List<MultipleDamageNum> recentNumbers = [];

    public float heightOffset;
    public Vector2 mainPosForPhysics;
    public Vector2 mainPosForOthers;
    public SingleDamageNum main;
    public SingleDamageNum[] additional = [];
    /// <summary>Text sizes of light and critical hits, and the share of the target's life from which a hit counts as heavy.</summary>
    public float lightSize = 0.6f;
    public float critSize = 1.3f;
    public float heavyFrom = 0.2f;

    private Animator? textAnimator;
    private float shownAt;
    private float size = 1;
    private float height;
    private float side;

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
        var rows = Math.Min(additional.Length, attrWithDamageList.Count);
        for (var i = 0; i < rows; i++)
        {
            additional[i].SetNum(DamageNum.GetDamageType(attrWithDamageList[i].attrEnum), attrWithDamageList[i].damageNum);
            additional[i].Object.Show();
        }
        size = damageType == DamageType.Crit ? critSize : num < role.HP * heavyFrom ? lightSize : 1;
        Transform.LocalScale = new Vector3(size, size, 1);
        var isLeft = role.Transform.Position.Z < hero?.Transform.Position.Z;
        textAnimator?.Play(isLeft ? "LeftDown" : "RightDown");
        Place(DamageNum.Over(role, heightOffset));
        height = size * (NumberSize.Y + RowSpace * rows);
        side = isLeft ? -1 : 1;
        StandClear(side * NumberSize.X * size);
        HideAfter(DamageNum.showTime);
    }

    /// <summary>
    /// Fast attacks and crowds produce many numbers at once. They are stacked above
    /// each other, then placed to the sides; if there is no room left, they overlap.
    /// </summary>
    private void StandClear(float aside)
    {
        recentNumbers.RemoveAll(other => other == this || !other.Exists() || !other.Object.ActiveSelf || MathF.Abs(Time.Now - other.shownAt) > ReadFor);
        shownAt = Time.Now;
        var wound = Transform.LocalPosition;
        _ = Rise(wound) || Rise(wound with { X = wound.X + aside }) || Rise(wound with { X = wound.X - aside });
        recentNumbers.Add(this);
    }

    private bool Rise(Vector3 from)
    {
        var place = from;
        while (FindOverlap(place) is { } other)
        {
            place.Y = other.Transform.LocalPosition.Y + height + Gap;
            if (place.Y - from.Y > MostRise) return false;
        }
        Transform.LocalPosition = place;
        return true;
    }

    private MultipleDamageNum? FindOverlap(Vector3 place)
    {
        foreach (var other in recentNumbers)
        {
            var way = other.Transform.LocalPosition - place;
            if (MathF.Abs(way.X + SideFlight * (other.side - side)) < NumberSize.X * (size + other.size) / 2 && way.Y > -height && way.Y < other.height) return other;
        }
        return null;
    }

    protected override void OnDisabled()
    {
        foreach (var row in additional) row.Object.Hide();
    }
}
