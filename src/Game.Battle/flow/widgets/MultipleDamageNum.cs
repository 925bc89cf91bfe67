using System.Numerics;

namespace Game.Battle;

/// <summary>The damage that a fighter takes, and a row for each element that came with it.</summary>
public sealed class MultipleDamageNum : FighterMark
{
    /// <summary>What a number takes with its sign, and each row below it.</summary>
    private static readonly Vector2 Space = new(128, 42);
    private const float RowSpace = 26;
    private const float Gap = 6;
    /// <summary>So far each flies to its side.</summary>
    private const float Flight = 35;
    /// <summary>Older numbers fade.</summary>
    private const float ReadFor = 0.4f;
    /// <summary>So far they rise above a wound before they stand beside it.</summary>
    private const float MostRise = 90;
    /// <summary>Blows of one skill follow each other so quickly: they become one sum.</summary>
    private const float OneSkill = 0.15f;
    /// <summary>With so many others beside it, a number takes its elements into the sum.</summary>
    private const int Crowded = 2;

    private static readonly List<MultipleDamageNum> crowd = [];

    public float heightOffset;
    public Vector2 mainPosForPhysics;
    public Vector2 mainPosForOthers;
    public SingleDamageNum main;
    public SingleDamageNum[] additional = [];
    /// <summary>How large a light hit and a critical one are written, and which share of the target's life makes a hit a heavy one.</summary>
    public float lightSize = 0.6f;
    public float critSize = 1.3f;
    public float heavyFrom = 0.2f;

    private Animator? textAnimator;
    private readonly List<AttrWithDamage> elements = [];
    private RoleBase? hurt;
    private DamageType kind;
    private int sum;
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
        (hurt, kind, sum) = (role, damageType, Math.Max(num, 0));
        elements.Clear();
        elements.AddRange(attrWithDamageList);
        crowd.RemoveAll(static other => !other.Exists() || !other.Object.ActiveSelf || MathF.Abs(Time.Now - other.shownAt) > ReadFor);
        crowd.Remove(this);
        TakeOver();
        if (crowd.Count >= Crowded)
        {
            foreach (var extra in elements) sum += extra.damageNum;
            elements.Clear();
        }
        if (main.Rect is { } place) place.AnchoredPosition = kind == DamageType.Physics ? mainPosForPhysics : mainPosForOthers;
        main.SetNum(kind, sum);
        // More elements than rows: the weakest aren't shown.
        var rows = Math.Min(additional.Length, elements.Count);
        for (var i = 0; i < rows; i++)
        {
            additional[i].SetNum(DamageNum.GetDamageType(elements[i].attrEnum), elements[i].damageNum);
            additional[i].Object.Show();
        }
        size = kind == DamageType.Crit ? critSize : sum < role.HP * heavyFrom ? lightSize : 1;
        Transform.LocalScale = new Vector3(size, size, 1);
        var isLeft = role.Transform.Position.Z < hero?.Transform.Position.Z;
        textAnimator?.Play(isLeft ? "LeftDown" : "RightDown");
        Place(DamageNum.Over(role, heightOffset));
        height = size * (Space.Y + RowSpace * rows);
        side = isLeft ? -1 : 1;
        StandClear(side * Space.X * size);
        HideAfter(DamageNum.showTime);
    }

    /// <summary>Counts on where the same fighter was hit a moment ago.</summary>
    private void TakeOver()
    {
        if (LastOfBlow() is not { } last || last.sum + sum > SingleDamageNum.Most) return;
        sum += last.sum;
        if (last.kind == DamageType.Crit) kind = DamageType.Crit;
        foreach (var extra in last.elements)
        {
            var same = elements.FindIndex(one => one.attrEnum == extra.attrEnum);
            if (same < 0) elements.Add(extra);
            else elements[same] = new AttrWithDamage(extra.attrEnum, elements[same].damageNum + extra.damageNum);
        }
        crowd.Remove(last);
        last.Object.Hide();
    }

    private MultipleDamageNum? LastOfBlow()
    {
        for (var i = crowd.Count - 1; i >= 0; i--)
        {
            if (crowd[i].hurt == hurt && Time.Now - crowd[i].shownAt < OneSkill) return crowd[i];
        }
        return null;
    }

    /// <summary>
    /// Fast blows and crowds that stand in one place bring many at once: they rise above each other, then stand beside. Where all is full those
    /// at the wound give way.
    /// </summary>
    private void StandClear(float aside)
    {
        shownAt = Time.Now;
        var wound = Transform.LocalPosition;
        if (!Rise(wound) && !Rise(wound with { X = wound.X + aside }) && !Rise(wound with { X = wound.X - aside }))
        {
            while (InTheWay(wound) is { } other)
            {
                crowd.Remove(other);
                other.Object.Hide();
            }
        }
        crowd.Add(this);
    }

    private bool Rise(Vector3 from)
    {
        var place = from;
        while (InTheWay(place) is { } other)
        {
            place.Y = other.Transform.LocalPosition.Y + height + Gap;
            if (place.Y - from.Y > MostRise) return false;
        }
        Transform.LocalPosition = place;
        return true;
    }

    private MultipleDamageNum? InTheWay(Vector3 place)
    {
        foreach (var other in crowd)
        {
            var way = other.Transform.LocalPosition - place;
            if (MathF.Abs(way.X + Flight * (other.side - side)) < Space.X * (size + other.size) / 2 && way.Y > -height && way.Y < other.height) return other;
        }
        return null;
    }

    protected override void OnDisabled()
    {
        foreach (var row in additional) row.Object.Hide();
    }
}
