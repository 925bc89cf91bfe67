namespace Game.Battle;

/// <summary>Finds the states that the monster's animator supports: each behaviour is named after its state.</summary>
public abstract partial class Enemy
{
    private static readonly string[] stateTypeNames = Enum.GetNames<StateType>();
    private static readonly StateType[] stateTypeValues = Enum.GetValues<StateType>();

    private string[] stateNames = [];

    public void GetStateTypes()
    {
        GetStateNames();
        GetTypes();
    }

    public void GetStateNames() => stateNames = [.. GetInChildren<Animator>(true)?.machine?.BehaviourNames ?? []];

    public void GetTypes()
    {
        var foundStates = new List<StateType>();
        foreach (var name in stateNames)
        {
            var state = stateTypeValues[GetTypeIndex(name)];
            if (foundStates.Contains(state)) Log.Error($"{name}重复");
            foundStates.Add(state);
        }
        allTypes = [.. foundStates];
    }

    /// <summary>Returns the index of the state that a behaviour is named after. The longest match wins.</summary>
    public int GetTypeIndex(string typeName)
    {
        var bestIndex = 0;
        for (var i = 1; i < stateTypeNames.Length; i++)
        {
            if (!typeName.StartsWith(stateTypeNames[i], StringComparison.Ordinal)) continue;
            if (bestIndex == 0 || stateTypeNames[i].Length > stateTypeNames[bestIndex].Length) bestIndex = i;
        }
        if (bestIndex == 0) Log.Error($"没找到{typeName}");
        return bestIndex;
    }

    public void CheckMissing()
    {
        GetStateNames();
        if (allTypes.Length != stateNames.Length) Log.Error($"有{stateNames.Length - allTypes.Length}个丢失的");
    }

    /// <summary>Authoring: copies the values of the first monster class on this object to the second.</summary>
    public void CopyData()
    {
        if (Object.GetAll<Enemy>().ToArray() is not [var from, var to, ..]) return;
        to.roleBaseType = RoleBaseType.Enemy;
        to.gravity = 30;
        to.attacks = from.attacks;
        to.skills = from.skills;
        to.bodyObjs = from.bodyObjs;
        to.shadowTf = from.shadowTf;
        to.adsorptionEffect = from.adsorptionEffect;
        to.maxFloatingValue = from.maxFloatingValue;
        to.category = from.category;
        to.allTypes = from.allTypes;
        to.enemyType = from.enemyType;
        to.minRunSpeed = from.minRunSpeed;
        to.maxRunSpeed = from.maxRunSpeed;
        to.minWalkSpeed = from.minWalkSpeed;
        to.maxWalkSpeed = from.maxWalkSpeed;
        to.minBackStateTime = from.minBackStateTime;
        to.maxBackStateTime = from.maxBackStateTime;
        to.backRate = from.backRate;
        to.defenseRate = from.defenseRate;
        to.minMoveSelectCd = from.minMoveSelectCd;
        to.maxMoveSelectCd = from.maxMoveSelectCd;
        to.mutexDistance = from.mutexDistance;
        to.minSearchTargetDistance = from.minSearchTargetDistance;
        to.maxSearchTargetDistance = from.maxSearchTargetDistance;
        to.spawnParentTF = from.spawnParentTF;
        to.animatorTF = from.animatorTF;
        to.groundPoint = from.groundPoint;
        to.head = from.head;
        to.hurtAC = from.hurtAC;
        to.deadEffect = from.deadEffect;
        to.hurtEffectPoints = from.hurtEffectPoints;
        to.skinAbout = from.skinAbout;
        to.EliteEffect = from.EliteEffect;
        to.cameraShark = from.cameraShark;
        to.drag = from.drag;
        to.Bounce = from.Bounce;
        to.normalDeadIs = from.normalDeadIs;
        to.flyDeadI = from.flyDeadI;
        to.hpPercentageForKO = from.hpPercentageForKO;
        to.enemyTags = from.enemyTags;
        to.hljtHP = from.hljtHP;
        to.haveTyrants = from.haveTyrants;
    }
}
