using System.Numerics;

namespace Game.Battle;

/// <summary>Holds the groups of one kind and keeps them numbered.</summary>
public sealed class DataSerializableArrayBehavior : Component
{
    /// <summary>Name of the factory class for their records.</summary>
    public string factoryReflectionType = "";

    private IDataSerializableFactory? factory;
    private int lastChildCount;

    public IDataSerializableFactory? Factory => factory ??= Factories.Find(factoryReflectionType);

    public static DataSerializableArrayBehavior CreateSelf(Transform parent, IDataSerializableFactory factory, string name)
    {
        var array = RoadModelConfig.CreatePart<DataSerializableArrayBehavior>(parent, name);
        array.factory = factory;
        array.factoryReflectionType = factory.GetType().FullName!;
        return array;
    }

    public void AddEmptyProxy()
    {
        if (Factory?.GetInstance() is not { } data) return;
        DataSerializableProxyBehavior.CreateSelf(Transform, data, Factory, $"{Transform.ChildCount}");
        GetInParents<SegmentGeneratorEditorBehavior>(true)?.GetAllData();
    }

    public DataSerializableProxyBehavior[] GetSortedProxies()
    {
        var proxies = Transform.Children
            .Select(static child => child.Object.Get<DataSerializableProxyBehavior>())
            .OfType<DataSerializableProxyBehavior>();
        return [.. proxies.Order(Comparer<DataSerializableProxyBehavior>.Create(CompareUtil.ProxyObjectNameSorter))];
    }

    /// <summary>Keeps the groups numbered while a level is being authored.</summary>
    protected override void Update()
    {
        if (GameControl.Instance != null) return;
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalAngles = Vector3.Zero;
        Transform.LocalScale = Vector3.One;
        if (Transform.ChildCount == lastChildCount) return;
        lastChildCount = Transform.ChildCount;
        var proxies = GetSortedProxies();
        for (var i = 0; i < proxies.Length; i++)
        {
            proxies[i].Object.Name = $"{i}";
            proxies[i].UpdateName();
        }
    }
}
