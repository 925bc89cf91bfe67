using System.Collections;

namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// Passes every string and every shared resource in the fields of a template's components to <paramref name="visit"/>, including nested
    /// records and the behaviours of state machines. Every content path that the template can load later is among them.
    /// </summary>
    public void ForEachAuthoredValue(Action<object> visit)
    {
        foreach (var component in Components) VisitFields(component, visit);
        foreach (var child in Transform.ChildList) child.Object.ForEachAuthoredValue(visit);
    }

    private static void VisitFields(object owner, Action<object> visit)
    {
        foreach (var field in FieldTable.Of(owner.GetType()).All)
        {
            var isRecord = field.Kind == FieldKind.Record;
            if (!isRecord && field.Kind != FieldKind.Resource && field.ItemType != typeof(string)) continue;
            var value = field.Get(owner);
            var items = field.IsCollection ? (IEnumerable?)value ?? Array.Empty<object>() : new[] { value };
            foreach (var item in items)
            {
                if (item == null) continue;
                if (isRecord) VisitFields(item, visit);
                else visit(item);
                if (item is Machine machine) machine.Behaviours.ForEach(behaviour => VisitFields(behaviour, visit));
            }
        }
    }
}
