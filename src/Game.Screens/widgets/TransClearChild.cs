namespace Game.Screens;

/// <summary>Keeps a list that grows all the time short: the oldest entries go.</summary>
public sealed class TransClearChild : Component
{
    public Transform trans;
    public int LimitNum = 20;
    public int reduceNum = 10;

    public void CheckChild()
    {
        if (trans.ChildCount < LimitNum) return;
        foreach (var old in trans.Children.Take(reduceNum - 1).ToArray()) old.Object.Destroy();
    }
}
