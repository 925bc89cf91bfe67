namespace Game.Screens;

/// <summary>A screen, or part of one, that lists capsules. The capsules look it up among their parents.</summary>
public interface ICapsuleList
{
    /// <summary>The selected capsule; 0 where each capsule shows its own details.</summary>
    int SelectedCapsuleId => 0;

    void SelectCapsule(int capsuleId) { }

    /// <summary>Closes open details before another capsule shows its own.</summary>
    void CloseDetails() { }
}
