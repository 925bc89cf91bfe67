namespace Game.Battle;

/// <summary>The template of a hero or of a skin.</summary>
public sealed class ItemId_PrefabName
{
    public int itemId;
    public string prefabName = "";
}

/// <summary>A chapter that is played with a fixed hero.</summary>
public sealed class BossPlayerConfig
{
    public int chapterI;
    /// <summary>Index in <see cref="GameControl.playerNames"/>.</summary>
    public int playerI;
    public int qualityI;
    public int level;
    public int[] skillLevels = [];
}

/// <summary>The effects that a kind of hit shows on its target.</summary>
public sealed class HurtEffect
{
    public HurtEffectType hurtEffectType;
    public string[] effectNames = [];
}
