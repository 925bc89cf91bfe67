using System.Reflection;

namespace Engine;

/// <summary>A method that a template bound to an event.</summary>
internal sealed record BoundCall(Component Target, MethodInfo Method, object? Argument, bool TakesEventValue)
{
    public void Invoke(object? eventValue)
    {
        if (!Target.Exists()) return;
        SceneObject.Call(Target, Method, TakesEventValue ? eventValue : Argument);
    }
}
