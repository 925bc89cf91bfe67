namespace Game.Data;

/// <summary>What the battle calls directly in its HUD. Everything else reaches the HUD as events.</summary>
public interface HudInterface
{
    /// <summary>Plays the story before the level, if there is one, and then opens the HUD.</summary>
    void Show();

    /// <summary>Updates the button of the capsule skill for the current hero.</summary>
    void CheckCapuleSkill();

    /// <summary>Empties the row of capsule effects.</summary>
    void RemoveAllCapsuleAttr();

    /// <summary>Marks a hero of a duel as fallen. <paramref name="index"/> is the hero's position in the team, from 0.</summary>
    void ShowFallen(bool isPlayer, int index);
}
