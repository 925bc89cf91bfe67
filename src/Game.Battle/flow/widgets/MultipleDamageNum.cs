using System.Numerics;

namespace Game.Battle;

/// <summary>Damage numbers of a hit: the main damage, and a row for each element that came with it.</summary>
public sealed class MultipleDamageNum : FighterMark
{
    /// <summary>Size of a number with its sign, and height of each row below it.</summary>
    private static readonly Vector2 NumberSize = new(128, 42);
    private const float RowHeight = 26;
    private const float StackGap = 6;
    /// <summary>How far each number flies to its side.</summary>
    private const float SideFlight = 35;
    /// <summary>Seconds during which a number must not be covered. Older ones fade.</summary>
    private const float ReadableSeconds = 0.4f;
    /// <summary>How far numbers are stacked above the target before they are placed beside it.</summary>
    private const float MaxRise = 90;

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
    private float shownTime;
    private float size = 1;
    private float height;
    private float side;

    protected override void OnCreated() => textAnimator = GetInChildren<Animator>(true);

    public void SetNum(RoleBase role, DamageType damageType, int amount, List<AttrWithDamage> attrWithDamageList)
    {
        var hero = GameControl.Instance?.curPlayer;
        if (!IsUsualView && hero is not { StateType: PlayerStateType.Skill or PlayerStateType.SkillForKO })
        {
            Object.Hide();
            return;
        }
        if (main.Rect is { } mainRect) mainRect.AnchoredPosition = damageType == DamageType.Physics ? mainPosForPhysics : mainPosForOthers;
        main.SetNum(damageType, amount);
        // More elements than rows: the weakest aren't shown.
        var rows = Math.Min(additional.Length, attrWithDamageList.Count);
        for (var i = 0; i < rows; i++)
        {
            additional[i].SetNum(DamageNum.GetDamageType(attrWithDamageList[i].attrEnum), attrWithDamageList[i].damageNum);
            additional[i].Object.Show();
        }
        if (damageType == DamageType.Crit) size = critSize;
        else size = amount < role.HP * heavyFrom ? lightSize : 1;
        Transform.LocalScale = new Vector3(size, size, 1);
        var isLeft = role.Transform.Position.Z < hero?.Transform.Position.Z;
        textAnimator?.Play(isLeft ? "LeftDown" : "RightDown");
        PlaceOver(DamageNum.PositionOver(role, heightOffset));
        height = size * (NumberSize.Y + RowHeight * rows);
        side = isLeft ? -1 : 1;
        AvoidOverlap(side * NumberSize.X * size);
        HideAfter(DamageNum.showTime);
    }

    /// <summary>
    /// Fast attacks and crowds produce many numbers at once. They are stacked above
    /// each other, then placed to the sides; if there is no room left, they overlap.
    /// </summary>
    private void AvoidOverlap(float sideOffset)
    {
        recentNumbers.RemoveAll(number => number == this || !number.Exists() || !number.Object.ActiveSelf
            || MathF.Abs(Time.Now - number.shownTime) > ReadableSeconds);
        shownTime = Time.Now;
        var start = Transform.LocalPosition;
        var hasRoom = TryRise(start);
        if (!hasRoom) hasRoom = TryRise(start with { X = start.X + sideOffset });
        if (!hasRoom) TryRise(start with { X = start.X - sideOffset });
        recentNumbers.Add(this);
    }

    /// <summary>Moves the number up from a position until it covers no other. Returns false, without moving it, if that is too far up.</summary>
    private bool TryRise(Vector3 start)
    {
        var position = start;
        while (FindOverlap(position) is { } number)
        {
            position.Y = number.Transform.LocalPosition.Y + height + StackGap;
            if (position.Y - start.Y > MaxRise) return false;
        }
        Transform.LocalPosition = position;
        return true;
    }

    private MultipleDamageNum? FindOverlap(Vector3 position)
    {
        foreach (var number in recentNumbers)
        {
            var offset = number.Transform.LocalPosition - position;
            var isSameColumn = MathF.Abs(offset.X + SideFlight * (number.side - side)) < NumberSize.X * (size + number.size) / 2;
            if (isSameColumn && offset.Y > -height && offset.Y < number.height) return number;
        }
        return null;
    }

    protected override void OnDisabled()
    {
        foreach (var row in additional) row.Object.Hide();
    }
}
