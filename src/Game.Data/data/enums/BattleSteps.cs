namespace Game.Data;

/// <summary>The steps in which a battle opens.</summary>
public enum GameStartStep
{
    None = 0, InitPlayer = 1, ShowPlayer = 2, ShowGamePanel = 3, GamePanelEnable = 4, StartFight = 5,
}

/// <summary>The steps of the victory sequence.</summary>
public enum WinStep
{
    None = 0, StartSlowMotion = 1, NoticeUIShowBand = 2, NoticeUIShowStory = 3, UIEndStory = 4,
    NoticeUIShowResult = 5,
}

/// <summary>The quick-time attack on a boss.</summary>
public enum BossQTEStep
{
    None = 0, NoticeUI = 1, Start = 2, StartUp = 3, MidStart = 4, End = 5, BossDown = 6,
    MoveToGround = 7,
}

/// <summary>The laser duel.</summary>
public enum LaserQTEStep
{
    None = 0, NoticeUI = 1, ClickUI = 2, ShowPlayerCamera = 3, UIStart = 4, Success = 5, Fail = 6,
}

/// <summary>Colors of the beams in a laser duel.</summary>
public enum LaserColor
{
    None = 0, PlayerRed = 1, PlayerOrange = 2, PlayerBlue = 3, PlayerMultiColor = 4,
    PlayerFltColor = 5, EnemyRed = 6, EnemyGreen = 7,
}

/// <summary>Hints in a battle.</summary>
public enum GuideSteps
{
    None = 0, Attack = 1, Skill1 = 2, Skill3 = 3, Jump = 4, JumpAttack = 5, BaoQi = 6,
    QuickResponse = 7,
}

/// <summary>The steps in which a level mechanism opens.</summary>
public enum OrganStep
{
    None = 0, NoticeUI = 1, UIClick = 2, PlayerEnd = 3,
}

/// <summary>The steps of trying out a hero in a battle.</summary>
public enum TryStep
{
    NoticeUI = 0, NoticeGame = 1,
}
