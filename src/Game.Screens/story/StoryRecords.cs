namespace Game.Screens;

/// <summary>The moment of a battle at which a scene is played.</summary>
public enum StoryPosition { 关卡前 = 0, Boss前 = 1, 关卡胜利前 = 2, 关卡失败前 = 3 }

/// <summary>The scenes of one level.</summary>
public sealed class StoryInfo
{
    public StoryPos[] stroys = [];
}

public sealed class StoryPos
{
    public StoryPosition pos;
    /// <summary>The boss to whose entrance the scene belongs; only for scenes before a boss.</summary>
    public EnemyType bossType;
    public DialogInfo[] dialogInfos = [];
}

/// <summary>A line of a narrator, or of one of the characters on its side.</summary>
public sealed class DialogInfo
{
    public int headIndex;
    public bool isPangBai;
    public bool isLeft;
    public string dialog = "";
}
