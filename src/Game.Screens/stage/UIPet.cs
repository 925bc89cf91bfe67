namespace Game.Screens;

/// <summary>Makes a hero's pet play the same animations.</summary>
public sealed class UIPet : Component
{
    public UIRole curPet;

    public void ChangeState(ModelAnimType type, bool onlyIdle) => curPet.SetModelAnim(type, onlyIdle);
}
