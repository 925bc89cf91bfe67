namespace Game.Battle;

public enum EnemyCategory
{
    Normal = 0, Elite = 1, SuperElite = 2, Boss = 3,
}

/// <summary>Kinds of monsters that some passives of heroes refer to.</summary>
public enum EnemyTag
{
    None = 0, 金属外壳 = 1, 卡维兽 = 2,
}

/// <summary>The pose in which a monster waits for the hero.</summary>
public enum IdleType
{
    Idle0 = 0, Idle1 = 1, Attack0 = 2, Attack1 = 3,
}

/// <summary>The pose on one leg of an entrance path.</summary>
public enum MoveBornType
{
    Idle = 0, Walk = 1, Jump = 2, CG = 3,
}

/// <summary>How a monster comes into the fight.</summary>
public enum EnemyComeAnimation
{
    ComeAnimation = 0, DefaultIdle = 1, Attack = 2, Provoke = 3, Move = 4,
}
