namespace Game.Screens;

/// <summary>A screen, or a part of one, in which capsules lie side by side. They find it above them.</summary>
public interface ICapsuleShelf
{
    /// <summary>The one that is looked at; 0 where each tells of itself.</summary>
    int Chosen => 0;

    void Choose(int capsuleId) { }

    /// <summary>Another one is about to open: whatever lies open goes.</summary>
    void MakeRoom() { }
}
