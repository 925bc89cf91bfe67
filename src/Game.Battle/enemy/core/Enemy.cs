namespace Game.Battle;

/// <summary>
/// A monster. This class keeps the values, takes hits, chooses attacks and changes states; the behaviours of the animator
/// do the work of each state. Monsters are pooled, so everything that changes during a life is reset when they are shown.
/// </summary>
public abstract partial class Enemy : RoleBase
{
    public enum StateType
    {
        None = 0, Come = 1, Move = 2, Back = 3, EarlyWarning = 4, Dead = 5, Hurt = 6, Attack = 8, Skill = 9, WakeUp = 10, Defense = 11,
        BloodReturn = 12, Down = 14, DownWalk = 15, DownUp = 16, Fly = 17, Adsorption = 18, QTE = 19, Laser = 20, Idle = 23, FlyDown = 27,
        ComeIdle = 30, ComeProvoke = 31, HurtDown = 34, Provocative = 35, WaitFormation = 36, Escape = 37, Formation = 38, ToFormation = 39,
        ClimbStart = 40, Climb = 41, ClimbOver = 42, IdleBottom = 43, IdleAbove = 44, MoveBottom = 45, HurtBottom = 46, BackBottom = 47,
        Spread = 48, MoveToAttack = 51, Guide = 58, MoveToSpring = 59, MoveToTrack = 60, Dizziness = 61, DizzinessOver = 62, Holdout = 68,
        Follow = 69, DownDizziness = 70, DownDizzinessOver = 71, GoAway = 74, Floating = 75, WaitKO = 76, BoxCatch = 77, MoveBorn = 78,
        SkyHurt = 79, Stampede = 80, EndStampede = 81, HPChange = 82, Flash = 83, EnterGround = 84, BallEnd = 85, Boxing = 86, LegBreak = 87,
        Slash = 88, FallIdle = 89, Clamp = 90, PlierBreak = 91,
    }

    /// <summary>Direction along the lane. Left leads back to the start of the level.</summary>
    public enum MoveMode
    {
        Stop = 0, Left = 1, Right = 2,
    }

    /// <summary>Why all monsters keep away from the hero.</summary>
    public enum StopReason
    {
        None = 0, 游戏结束 = 1, 佐尔凯勒踩踏 = 2, 布拉克莫拳击 = 3, 克雷尼斯夹击 = 4, 佐尔希尔斯尾巴缠绕 = 5, QTE = 6,
    }

    public EnemyType enemyType;
    public EnemyCategory category;
    public EnemyTag[] enemyTags = [];
    /// <summary>Attacks on an entrance path, one for each pose.</summary>
    public NormalSkill?[] moveBornSkills = [];

    // Units per second, and seconds. Each life draws its own value between the two.
    public float maxRunSpeed = 5;
    public float minRunSpeed = 3;
    public float maxWalkSpeed = 2.5f;
    public float minWalkSpeed = 1.5f;
    public float maxBackStateTime = 4;
    public float minBackStateTime = 2;
    /// <summary>Chance that the monster steps back after an attack.</summary>
    public float backRate = 0.2f;
    public float minMoveSelectCd = 0.8f;
    public float maxMoveSelectCd = 2;
    /// <summary>Distance that the monster keeps from its target.</summary>
    public float mutexDistance = 1;
    /// <summary>The monster begins to chase its target beyond the maximum, and stops within the minimum.</summary>
    public float maxSearchTargetDistance = 5;
    public float minSearchTargetDistance = 2;

    /// <summary>Chance to block a hit that isn't a skill.</summary>
    public float defenseRate;
    /// <summary>How quickly a push slows down.</summary>
    public float drag = 20;
    public float Bounce;
    /// <summary>Percentage of life below which an elite may wait for the finisher. 0 for others, which would only use up its chances.</summary>
    public float hpPercentageForKO;
    /// <summary>Share of life at which the hero may swallow the monster.</summary>
    public float hljtHP = 0.2f;
    public int[] normalDeadIs = [0];
    /// <summary>Death animation of a monster that is thrown far; -1 for none.</summary>
    public int flyDeadI = -1;
    public string deadEffect = "";
    public float deadStayTm = 4;

    public bool haveTyrants;
    /// <summary>Whether the monster can't be stunned or frozen while its armour holds.</summary>
    public bool immuneBuff;
    public float notTyrantsTm = 5;
    public float restoreTyrantsInterval = 0.5f;
    public int restoreTyrantsValue = 10;
    /// <summary>Seconds without a hit before the shield grows again.</summary>
    public float noHurtRestoreTm = 5;
    public string tyrantsBreakEffect = "";

    /// <summary>Material that decides how hits on the monster sound: armour, stone or light; empty for flesh.</summary>
    public string material = "";
    public SoundClip? hurtAC;
    public SoundClip? moveAC;
    public SoundClip? deadAC;
    public SoundClip? tyrantsBreakAC;

    public Transform? animatorTF;
    /// <summary>The feet: rays to ground and walls start here.</summary>
    public Transform groundPoint;
    /// <summary>The life bar and the finisher mark are placed over it.</summary>
    public Transform head;
    /// <summary>The ring below a super elite.</summary>
    public Transform? EliteEffect;
    /// <summary>Shakes the camera while it is shown.</summary>
    public SceneObject? cameraShark;

    public EnemyCategory oriCategory { get; protected set; }
    public StateType curStateType { get; set; }
    public MoveMode moveMode { get; set; }
    public Player? target { get; set; }
    /// <summary>Position along the lane relative to the target; positive if the monster is further ahead.</summary>
    public float distanceToPlayer { get; set; }
    public float DistanceToPlayer { get => distanceToPlayer; set => distanceToPlayer = value; }

    public Monster_Data? monsterData { get; protected set; }
    public int dropAmount { get; set; }
    public int dropId { get; set; } = -1;
    /// <summary>Factor on the damage that the monster deals.</summary>
    public float attackAdd { get; set; } = 1;
    /// <summary>Whether the monster's values have been read. Before that, it does nothing.</summary>
    public bool isReadConfig { get; protected set; }

    /// <summary>Whether the monster can hold the hero in this state. In all others he is free, whatever ended the grab.</summary>
    public bool CanHoldHero => curStateType is StateType.Skill or StateType.Stampede or StateType.Boxing;

    /// <summary>While healing, only a heavy hit interrupts the monster.</summary>
    protected bool IsHealing => curStateType == StateType.BloodReturn;

    public bool CompareTag(EnemyTag tag) => Array.IndexOf(enemyTags, tag) >= 0;
    public bool CompareCategory(EnemyCategory otherCategory) => category == otherCategory;
}
