namespace Game.Battle;

/// <summary>The states of a hero. The numbers are also used by the state machines, as the parameter "StateI".</summary>
public enum PlayerStateType
{
    Move = 0, ComeIn = 1, Laser = 2, ChangePlayer = 3, Attack = 5, Skill = 6, BackJump = 8, RushAttack = 9, JumpAttack = 10, QTE = 12,
    WillDead = 14, Dead = 15, Relive = 16, Hurt = 17, WakeUp = 18, Win = 27, OpenDoor = 29, Stun = 33, ClimbWall = 36, RollLoop = 37,
    Adsorption = 45, JumpUp = 47, JumpFly = 48, SokobanReady = 51, SokobanMove = 52, WindIdle = 53, WindMiddle = 54, WindRun = 55,
    SkillForKO = 56, ExplosiveGas = 57, Floating = 58, BeStampede = 59, TailWind = 60, Boxing = 61, JumpForSlash = 62, ClampForShow = 63,
    ClampForPlier = 64, ComeOut = 65, BoxCatch = 77,
}

public enum MoveState
{
    Idle = 0, Run = 1,
}

public enum PlayerMoveMode
{
    WindRun = 0, WalkMode = 1, RunMode = 2,
}

/// <summary>How a door is opened.</summary>
public enum OpenType
{
    None = -1, Open = 0, Close = 1, Attack = 2,
}
