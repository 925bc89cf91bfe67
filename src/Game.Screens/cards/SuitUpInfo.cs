namespace Game.Screens;

/// <summary>How a newly won hero is presented: out of three cards, out of two blades of light, or at once.</summary>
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
