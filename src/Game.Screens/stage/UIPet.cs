namespace Game.Screens;

/// <summary>Lets a hero's pet do what he does.</summary>
public sealed class UIPet : Component
{
    public UIRole curPet;

    public void ChangeState(ModelAnimType type, bool onlyIdle) => curPet.SetModelAnim(type, onlyIdle);
}
