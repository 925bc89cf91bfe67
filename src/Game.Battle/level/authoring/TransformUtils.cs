namespace Game.Battle;

public static class TransformUtils
{
    public static void RemoveChildren(Transform parent)
    {
        for (var i = parent.ChildCount - 1; i >= 0; i--) parent.Child(i).Object.Destroy();
    }
}
