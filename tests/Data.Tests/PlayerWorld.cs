namespace Game.Tests;

/// <summary>
/// A player on the first day, with the game's own tables and values. The profile exists, but its start hasn't run yet. If a folder is given, the
/// player continues from its last world.
/// </summary>
public sealed class PlayerWorld : IDisposable
{
    public TestWorld World { get; }
    public DataManager Profile { get; }
    public UDataSupport Store => UDataSupport.Instance;

    public PlayerWorld(params float[] dice) : this(null, dice) { }

    public PlayerWorld(string? folder, params float[] dice)
    {
        World = new TestWorld(data: folder, dice: dice);
        ComponentType.Register(typeof(DataManager).Assembly);
        UDataSupport.Instance = new UDataSupportImpl();
        Profile = Content.Template("Objects/Profile")!.Copy().Get<DataManager>()!;
        Profile.SetLoadData();
        Profile.CheckRoles();
    }

    /// <summary>Adds a component that the start scene has in the game.</summary>
    public T Add<T>() where T : Component, new() => new SceneObject(typeof(T).Name).Add<T>();

    /// <summary>Runs the profile's start and the first steps after it.</summary>
    public PlayerWorld Started()
    {
        World.Run(2);
        return this;
    }

    public void Dispose() => World.Dispose();
}
