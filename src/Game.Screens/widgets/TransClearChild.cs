namespace Game.Screens;

/// <summary>Limits the length of a list that keeps growing, by removing its oldest entries.</summary>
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
