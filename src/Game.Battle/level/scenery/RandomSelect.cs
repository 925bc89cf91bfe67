namespace Game.Battle;

/// <summary>Shows one of its parts, chosen at random each time.</summary>
public sealed class RandomSelect : Component
{
    public SceneObject[] childObjs = [];

    private int randI;

    protected override void OnEnabled()
    {
        if (childObjs.Length == 0) return;
        randI = Dice.Int(0, childObjs.Length);
        childObjs[randI].Show();
    }

    protected override void OnDisabled() => childObjs.ElementAtOrDefault(randI)?.Hide();
}
