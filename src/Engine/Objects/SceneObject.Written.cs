using System.Collections;

namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// Passes every string and every shared resource in the fields of a template's components to <paramref name="look"/>, including nested
    /// records and the behaviours of state machines. Every content path that the template can load later is among them.
    /// </summary>
    public void ForEachWritten(Action<object> look)
    {
        foreach (var component in Components) LookAt(component, look);
        foreach (var child in Transform.ChildList) child.Object.ForEachWritten(look);
    }

    private static void LookAt(object owner, Action<object> look)
    {
        foreach (var field in FieldTable.Of(owner.GetType()).All)
        {
            var isRecord = field.Kind == FieldKind.Record;
            if (!isRecord && field.Kind != FieldKind.Resource && field.ItemType != typeof(string)) continue;
            var value = field.Get(owner);
            foreach (var part in field.IsMany ? (IEnumerable?)value ?? Array.Empty<object>() : new[] { value })
            {
                if (part == null) continue;
                if (isRecord) LookAt(part, look);
                else look(part);
                if (part is Machine machine) machine.Behaviours.ForEach(behaviour => LookAt(behaviour, look));
            }
        }
    }
}
