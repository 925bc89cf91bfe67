using System.Numerics;

namespace Game.Battle;

/// <summary>Creates the objects of a level from its data.</summary>
public static class RoadModelConfig
{
    public static void CreateSegment(Segment segment, Transform root)
    {
        var battle = GameControl.Instance;
        SetStyle(segment);
        for (var i = 0; i < segment.colliders.Length; i++) CreatePart<ColliderGroup>(root, $"碰撞框方案{i + 1}").Deserialize(segment.colliders[i]);
        for (var i = 0; i < segment.enemys.Length; i++)
        {
            var enemyGroup = CreatePart<EnemyGroup>(root, $"怪物方案{i + 1}");
            enemyGroup.Deserialize(segment.enemys[i]);
            if (battle != null) battle.enemyGroup = enemyGroup;
        }
        for (var i = 0; i < segment.builds.Length; i++)
        {
            var scenery = CreatePart<BuildGroup>(root, $"装饰方案{i + 1}");
            scenery.SetData(segment.builds[i]);
            battle?.builds.Add(scenery);
        }
    }

    /// <summary>Sets the place whose style doors, lifts and traps of this level take.</summary>
    public static void SetStyle(Segment segment)
        => LevelPart.Style = Array.Find(segment.builds, static group => group.scenery != null)?.scenery!.place ?? LevelPart.Shared;

    /// <summary>Creates a part of a level on an object of its own.</summary>
    internal static T CreatePart<T>(Transform parent, string name, int layer = 0) where T : Component, new()
    {
        var partObject = new SceneObject(name, parent) { Layer = layer };
        return partObject.Add<T>();
    }

    /// <summary>Creates a part of a level from its record; null without one.</summary>
    internal static T? CreatePart<T, TRecord>(Transform parent, string name, TRecord? record, int layer = 0)
        where T : Component, IStorage<TRecord>, new() where TRecord : class, IDataSerializable
    {
        if (record == null) return null;
        var part = CreatePart<T>(parent, name, layer);
        part.Deserialize(record);
        return part;
    }

    /// <summary>Creates a part for each record. "{0}" in the name is replaced by its number.</summary>
    internal static T[] CreateParts<T, TRecord>(Transform parent, string name, TRecord[] records, int layer = 0, int firstNumber = 1)
        where T : Component, IStorage<TRecord>, new() where TRecord : class, IDataSerializable
    {
        if (records.Length == 0) return [];
        var parts = new T[records.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            var partName = name.Replace("{0}", $"{firstNumber + i}");
            parts[i] = CreatePart<T, TRecord>(parent, partName, records[i], layer)!;
        }
        return parts;
    }

    /// <summary>Creates a part for each record from the template that it names. Records without a template are skipped.</summary>
    internal static T[] CreateFromTemplates<T, TRecord>(Transform parent, TRecord[] records, Func<TRecord, PrefabInfoData?> getTemplate)
        where T : Component, IStorage<TRecord> where TRecord : class, IDataSerializable
    {
        var parts = new List<T>(records.Length);
        foreach (var record in records)
        {
            if (CreateFromTemplate<T, TRecord>(parent, record, getTemplate(record)) is { } part) parts.Add(part);
        }
        return [.. parts];
    }

    internal static T? CreateFromTemplate<T, TRecord>(Transform parent, TRecord record, PrefabInfoData? template)
        where T : Component, IStorage<TRecord> where TRecord : class, IDataSerializable
    {
        if (template == null) return null;
        var part = SpawnManager.Instance.GetBuildObjectInEdit(template.buildName, parent)?.Get<T>();
        part?.Deserialize(record);
        return part;
    }

    /// <summary>Adds a trigger zone. By default only heroes touch it.</summary>
    internal static void AddZone(SceneObject zoneObject, Vector3? size = null, int layer = -1)
    {
        zoneObject.Layer = layer < 0 ? ConstData.PlayerOnlyLayer : layer;
        var box = zoneObject.Add<ContactBox>();
        box.isTrigger = true;
        box.size = size ?? Vector3.One;
    }
}
