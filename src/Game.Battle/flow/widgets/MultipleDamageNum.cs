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
        height = size * (Space.Y + RowSpace * rows);
        side = isLeft ? -1 : 1;
        StandClear(side * Space.X * size);
        HideAfter(DamageNum.showTime);
    }

    /// <summary>
    /// Fast blows and crowds that stand in one place bring many at once: they rise above each other, then stand beside. Where all is full they
    /// lie over each other.
    /// </summary>
    private void StandClear(float aside)
    {
        crowd.RemoveAll(other => other == this || !other.Exists() || !other.Object.ActiveSelf || MathF.Abs(Time.Now - other.shownAt) > ReadFor);
        shownAt = Time.Now;
        var wound = Transform.LocalPosition;
        _ = Rise(wound) || Rise(wound with { X = wound.X + aside }) || Rise(wound with { X = wound.X - aside });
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
