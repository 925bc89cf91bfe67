namespace Game.Screens;

/// <summary>How a hero arrives when he is won: out of the three cards that tell of him, out of two blades of light, or at once.</summary>
public sealed class SuitUpInfo
{
    public int playerId;
    public bool derectShowFinallyRole;
    public bool useSpeciualEffect;
    public int leftCardId;
    public int rightCardId;
    public int behindCardId;
    public SoundClip? audioBg;
}
