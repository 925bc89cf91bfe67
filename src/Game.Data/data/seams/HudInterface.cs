namespace Game.Data;

/// <summary>What the battle asks of its HUD directly. Everything else reaches the HUD as events.</summary>
public interface HudInterface
{
    /// <summary>Plays the story before the level where there is one, then opens the HUD.</summary>
    void Show();

    /// <summary>Brings the button of the capsule skill in line with the hero in play.</summary>
    void CheckCapuleSkill();

    /// <summary>Empties the row of capsule effects.</summary>
    void RemoveAllCapsuleAttr();

    /// <summary>Marks a hero of a duel as fallen. The index is his place in the team, from 0.</summary>
    void ShowFallen(bool isPlayer, int index);
}
