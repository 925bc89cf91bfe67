namespace Game.Tests;

/// <summary>A player on his first day, with the game's own tables. His profile is there, but its start has not run yet.</summary>
public sealed class PlayerWorld : IDisposable
{
    public TestWorld World { get; }
    public DataManager Profile { get; }
    public UDataSupport Store => UDataSupport.Instance;

    public PlayerWorld(params float[] dice)
    {
        World = new TestWorld(dice: dice);
        UDataSupport.Instance = new UDataSupportImpl();
        var holder = new SceneObject("DataManager");
        holder.Add<PVPHelper>();
        Profile = holder.Add<DataManager>();
        Profile.SetLoadData();
        Profile.CheckRoles();
    }

    /// <summary>Adds a component of the start scene.</summary>
    public T With<T>() where T : Component, new() => new SceneObject(typeof(T).Name).Add<T>();

    /// <summary>Runs the profile's start and the first steps after it.</summary>
    public PlayerWorld Started()
    {
        World.Run(2);
        return this;
    }

    public void Dispose() => World.Dispose();
}
