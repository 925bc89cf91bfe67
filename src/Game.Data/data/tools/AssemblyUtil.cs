namespace Game.Data;

/// <summary>Finds component classes by the names that levels store.</summary>
public static class AssemblyUtil
{
    /// <summary>The class of that name, with or without its module in front ("FightLib.EnemyGroup"), or null.</summary>
    public static Type? GetType(string TypeName)
    {
        ComponentType.Register(typeof(AssemblyUtil).Assembly);
        return ComponentType.Find(TypeName[(TypeName.LastIndexOf('.') + 1)..]);
    }
}
