using System.Numerics;

namespace Game;

/// <summary>Turns a level that was read into objects.</summary>
public static class RoadModelConfig
{
    public static void CreateSegment(Segment segment, Transform root)
    {
        var battle = GameControl.Instance;
        LevelPart.Manner = Array.Find(segment.builds, static group => group.scenery != null)?.scenery!.place ?? LevelPart.Shared;
        for (var i = 0; i < segment.colliders.Length; i++) Part<ColliderGroup>(root, $"碰撞框方案{i + 1}").Deserialize(segment.colliders[i]);
        for (var i = 0; i < segment.enemys.Length; i++)
        {
            var plan = Part<EnemyGroup>(root, $"怪物方案{i + 1}");
            plan.Deserialize(segment.enemys[i]);
            if (battle != null) battle.enemyGroup = plan;
        }
        for (var i = 0; i < segment.builds.Length; i++)
        {
            var scenery = Part<BuildGroup>(root, $"装饰方案{i + 1}");
            scenery.SetData(segment.builds[i]);
            battle?.builds.Add(scenery);
        }
    }

    /// <summary>A part of a level on an object of its own.</summary>
    internal static T Part<T>(Transform parent, string name, int layer = 0) where T : Component, new()
    {
        var made = new SceneObject(name, parent) { Layer = layer };
        return made.Add<T>();
    }

    /// <summary>A zone that only heroes touch.</summary>
    internal static void AddZone(SceneObject part, Vector3? size = null, int layer = -1)
    {
        part.Layer = layer < 0 ? ConstData.PlayerOnlyLayer : layer;
        var box = part.Add<ContactBox>();
        (box.isTrigger, box.size) = (true, size ?? Vector3.One);
    }
}
