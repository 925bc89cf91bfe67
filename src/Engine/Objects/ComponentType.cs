using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Reflection data of a component class, cached once per class.</summary>
public sealed class ComponentType
{
    private static readonly ConcurrentDictionary<Type, ComponentType> CachedTypes = new();
    private static readonly Dictionary<string, Type> ComponentsByName = [];
    private static readonly Dictionary<string, Type> BehavioursByName = [];
    private static readonly HashSet<Assembly> RegisteredAssemblies = [];

    private readonly ConcurrentDictionary<(string Name, bool HasArgument), MethodInfo?> methods = new();

    public Type Type { get; }
    /// <summary>Whether the class overrides Update, so that the frame loop can skip all others.</summary>
    public bool HasUpdate { get; }
    internal bool HasOnStarted { get; }
    internal bool HandlesTriggers { get; }

    private ComponentType(Type type)
    {
        Type = type;
        HasUpdate = Overrides(nameof(Component.Update));
        HasOnStarted = Overrides(nameof(Component.OnStarted));
        HandlesTriggers = Overrides(nameof(Component.OnTriggerEnter)) || Overrides(nameof(Component.OnTriggerStay))
            || Overrides(nameof(Component.OnTriggerExit));
    }

    public static ComponentType Of(Type type) => CachedTypes.GetOrAdd(type, static t => new ComponentType(t));

    /// <summary>Makes the component classes of an assembly known by name to templates and <see cref="Find"/>.</summary>
    public static void Register(Assembly assembly)
    {
        lock (ComponentsByName)
        {
            // The engine's own components are always registered.
            if (RegisteredAssemblies.Count == 0 && assembly != typeof(Component).Assembly) Register(typeof(Component).Assembly);
            if (!RegisteredAssemblies.Add(assembly)) return;
            foreach (var type in assembly.GetTypes())
            {
                if (type.IsAbstract || type.ContainsGenericParameters) continue;
                var isComponent = type.IsSubclassOf(typeof(Component));
                if (!isComponent && !type.IsSubclassOf(typeof(StateBehaviour))) continue;
                var typesByName = isComponent ? ComponentsByName : BehavioursByName;
                if (!typesByName.TryAdd(type.Name, type)) Log.Error($"two classes are named {type.Name}");
            }
        }
    }

    /// <summary>The component class of that simple name, or null.</summary>
    public static Type? Find(string name)
    {
        lock (ComponentsByName)
        {
            if (RegisteredAssemblies.Count == 0) Register(typeof(Component).Assembly);
            return ComponentsByName.GetValueOrDefault(name);
        }
    }

    /// <summary>The <see cref="StateBehaviour"/> class of that simple name, or null.</summary>
    public static Type? FindBehaviour(string name)
    {
        lock (ComponentsByName) return BehavioursByName.GetValueOrDefault(name);
    }

    public static IReadOnlyCollection<Type> All
    {
        get { lock (ComponentsByName) return ComponentsByName.Values.ToArray(); }
    }

    /// <summary>
    /// Finds the method for a call by name: any visibility, at most one parameter. The most derived class wins; of several overloads there,
    /// the one that fits the call.
    /// </summary>
    public MethodInfo? FindMethod(string name, bool hasArgument) => methods.GetOrAdd((name, hasArgument), static (key, type) =>
    {
        const BindingFlags flags = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var declaringType = type; declaringType != null && declaringType != typeof(Component); declaringType = declaringType.BaseType)
        {
            MethodInfo? bestMethod = null;
            foreach (var method in declaringType.GetMethods(flags))
            {
                if (method.Name != key.Name || method.IsGenericMethodDefinition || method.GetParameters().Length > 1) continue;
                if (bestMethod == null || method.GetParameters().Length == (key.HasArgument ? 1 : 0)) bestMethod = method;
            }
            if (bestMethod != null) return bestMethod;
        }
        return null;
    }, Type);

    private bool Overrides(string hook)
    {
        const BindingFlags flags = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        Type[] parameterTypes = hook.StartsWith("OnTrigger") ? [typeof(SceneObject)] : [];
        return Type.GetMethod(hook, flags, parameterTypes)?.DeclaringType != typeof(Component);
    }
}
