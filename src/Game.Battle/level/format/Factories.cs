namespace Game.Battle;

/// <summary>Makes new, empty records of one kind.</summary>
public interface IDataSerializableFactory
{
    IDataSerializable? GetInstance();
}

public class DefaultDataSerializableFactory<T> : IDataSerializableFactory where T : class, IDataSerializable, new()
{
    public static DefaultDataSerializableFactory<T> Instance { get; } = new();

    public virtual IDataSerializable? GetInstance() => new T();
}

internal static class Factories
{
    /// <summary>Returns the factory of the given class name, or null.</summary>
    public static IDataSerializableFactory? Find(string typeName)
    {
        if (typeName == "" || (typeof(Factories).Assembly.GetType(typeName) ?? Type.GetType(typeName)) is not { } type) return null;
        return Activator.CreateInstance(type) as IDataSerializableFactory;
    }
}

// Authored scenes refer to the record of a part by its factory.
public sealed class SegmentFactory : DefaultDataSerializableFactory<Segment>;
public sealed class TransformFactory : DefaultDataSerializableFactory<TransformData>;
public sealed class PrefabInfoFactory : DefaultDataSerializableFactory<PrefabInfoData>;

public sealed class ColliderGroupFactory : DefaultDataSerializableFactory<ColliderGroupData>;
public sealed class GroundFactory : DefaultDataSerializableFactory<GroundData>;
public sealed class DoorsOfLevelFactory : DefaultDataSerializableFactory<DoorsOfLevelData>;
public sealed class MoveModeChangeFactory : DefaultDataSerializableFactory<MoveModeChangeData>;
public sealed class WindChangeFactory : DefaultDataSerializableFactory<WindChangeData>;
public sealed class FogSettingFactory : DefaultDataSerializableFactory<FogSettingData>;
public sealed class SkyboxConfigFactory : DefaultDataSerializableFactory<SkyboxConfigData>;
public sealed class CameraConfigFactory : DefaultDataSerializableFactory<CameraConfigData>;
public sealed class CameraValueSetFactory : DefaultDataSerializableFactory<CameraValueSetData>;

public sealed class OrganFactory : DefaultDataSerializableFactory<OrganData>;
public sealed class OrganSetActiveFactory : DefaultDataSerializableFactory<OrganSetActiveData>;
public sealed class OrganMoveFactory : DefaultDataSerializableFactory<OrganMoveData>;
public sealed class SetCameraLookFactory : DefaultDataSerializableFactory<SetCameraLookData>;
public sealed class TriggerGuideFactory : DefaultDataSerializableFactory<TriggerGuideData>;
public sealed class TriggerTryFactory : DefaultDataSerializableFactory<TriggerTryData>;
public sealed class OrganDamageFactory : DefaultDataSerializableFactory<OrganDamageData>;
public sealed class OrganWithWarningFactory : DefaultDataSerializableFactory<OrganWithWarningData>;
public sealed class SwitchDoorFactory : DefaultDataSerializableFactory<SwitchDoorData>;
public sealed class RepeatAnimatorFactory : DefaultDataSerializableFactory<RepeatAnimatorData>;

public sealed class BuildGroupFactory : DefaultDataSerializableFactory<BuildGroupData>;
public sealed class BuildInfoFactory : DefaultDataSerializableFactory<BuildInfoData>;
public sealed class LightingMapFactory : DefaultDataSerializableFactory<LightingMapData>;
public sealed class SpringPathFactory : DefaultDataSerializableFactory<SpringPathData>;
public sealed class SokobanBoxFactory : DefaultDataSerializableFactory<SokobanBoxData>;
public sealed class CycleBGFactory : DefaultDataSerializableFactory<CycleBGData>;
public sealed class DoMoveFactory : DefaultDataSerializableFactory<DoMoveData>;
public sealed class DoRotateFactory : DefaultDataSerializableFactory<DoRotateData>;

public sealed class EnemyGroupFactory : DefaultDataSerializableFactory<EnemyGroupData>;
public sealed class EnemyCreatFactory : DefaultDataSerializableFactory<EnemyCreatData>;
public sealed class EnemyWaveConfigFactory : DefaultDataSerializableFactory<EnemyWaveConfigData>;
public sealed class EnemyConfigFactory : DefaultDataSerializableFactory<EnemyConfigData>;
public sealed class SceneEnemyFactory : DefaultDataSerializableFactory<SceneEnemyData>;
public sealed class BossClassFactory : DefaultDataSerializableFactory<BossClassData>;
public sealed class MovePathLineFactory : DefaultDataSerializableFactory<MovePathLineData>;
public sealed class SinglePathLineFactory : DefaultDataSerializableFactory<SinglePathLineData>;
public sealed class MovePathPropFactory : DefaultDataSerializableFactory<MovePathPropData>;
public sealed class EnemySpringPathFactory : DefaultDataSerializableFactory<EnemySpringPathData>;
