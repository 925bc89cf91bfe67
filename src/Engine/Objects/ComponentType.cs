using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Reflection data of a component class, cached once per class.</summary>
public sealed class ComponentType
{
    private static readonly ConcurrentDictionary<Type, ComponentType> Known = new();
    private static readonly Dictionary<string, Type> ByName = [];
    private static readonly Dictionary<string, Type> BehavioursByName = [];
    private static readonly HashSet<Assembly> Assemblies = [];

    private readonly ConcurrentDictionary<(string Name, bool HasArgument), MethodInfo?> methods = new();

    public Type Type { get; }
    /// <summary>Whether the class overrides Update, so that the frame loop can skip all others.</summary>
    public bool HasUpdate { get; }
    internal bool HasStarted { get; }
    internal bool HandlesTriggers { get; }

    private ComponentType(Type type)
    {
        Type = type;
        HasUpdate = Overrides(nameof(Component.Update));
        HasStarted = Overrides(nameof(Component.OnStarted));
        HandlesTriggers = Overrides(nameof(Component.OnTriggerEnter)) || Overrides(nameof(Component.OnTriggerStay))
            || Overrides(nameof(Component.OnTriggerExit));
    }

    public static ComponentType Of(Type type) => Known.GetOrAdd(type, static t => new ComponentType(t));

    /// <summary>Makes the component classes of an assembly known by name to templates and <see cref="Find"/>.</summary>
    public static void Register(Assembly assembly)
    {
        lock (ByName)
        {
            // The engine's own components are always registered.
            if (Assemblies.Count == 0 && assembly != typeof(Component).Assembly) Register(typeof(Component).Assembly);
            if (!Assemblies.Add(assembly)) return;
            foreach (var type in assembly.GetTypes())
            {
                if (type.IsAbstract || type.ContainsGenericParameters) continue;
                var names = type.IsSubclassOf(typeof(Component)) ? ByName : type.IsSubclassOf(typeof(StateBehaviour)) ? BehavioursByName : null;
                if (names?.TryAdd(type.Name, type) == false) Log.Error($"two classes are named {type.Name}");
            }
        }
    }

    /// <summary>The component class of that simple name, or null.</summary>
    public static Type? Find(string name)
    {
        lock (ByName)
        {
            if (Assemblies.Count == 0) Register(typeof(Component).Assembly);
            return ByName.GetValueOrDefault(name);
        }
    }

    /// <summary>The <see cref="StateBehaviour"/> class of that simple name, or null.</summary>
    public static Type? FindBehaviour(string name)
    {
        lock (ByName) return BehavioursByName.GetValueOrDefault(name);
    }

    public static IReadOnlyCollection<Type> All
    {
        get { lock (ByName) return ByName.Values.ToArray(); }
    }

    /// <summary>
    /// Finds the method for a call by name: any visibility, at most one parameter. The most derived class wins; of several overloads there,
    /// the one that fits the call.
    /// </summary>
    public MethodInfo? Method(string name, bool hasArgument) => methods.GetOrAdd((name, hasArgument), static (wanted, type) =>
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
        {
            MethodInfo? found = null;
            foreach (var method in at.GetMethods(own))
            {
                if (method.Name != wanted.Name || method.IsGenericMethodDefinition || method.GetParameters().Length > 1) continue;
                if (found == null || method.GetParameters().Length == (wanted.HasArgument ? 1 : 0)) found = method;
            }
            if (found != null) return found;
        }
        return null;
    }, Type);

    private bool Overrides(string hook)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return Type.GetMethod(hook, any, hook.StartsWith("OnTrigger") ? [typeof(SceneObject)] : [])?.DeclaringType != typeof(Component);
    }
}
