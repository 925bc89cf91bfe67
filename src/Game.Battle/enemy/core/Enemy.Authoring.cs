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
        var found = new List<StateType>();
        foreach (var name in stateNames)
        {
            var state = stateTypeValues[GetTypeIndex(name)];
            if (found.Contains(state)) Log.Error($"{name}重复");
            found.Add(state);
        }
        allTypes = [.. found];
    }

    /// <summary>Returns the index of the state that a behaviour is named after. The longest match wins.</summary>
    public int GetTypeIndex(string typeName)
    {
        var best = 0;
        for (var i = 1; i < stateTypeNames.Length; i++)
        {
            if (!typeName.StartsWith(stateTypeNames[i], StringComparison.Ordinal)) continue;
            if (best == 0 || stateTypeNames[i].Length > stateTypeNames[best].Length) best = i;
        }
        if (best == 0) Log.Error($"没找到{typeName}");
        return best;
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
        (to.roleBaseType, to.gravity) = (RoleBaseType.Enemy, 30);
        (to.attacks, to.skills, to.bodyObjs) = (from.attacks, from.skills, from.bodyObjs);
        (to.shadowTf, to.adsorptionEffect) = (from.shadowTf, from.adsorptionEffect);
        (to.maxFloatingValue, to.category, to.allTypes, to.enemyType) = (from.maxFloatingValue, from.category, from.allTypes, from.enemyType);
        (to.minRunSpeed, to.maxRunSpeed, to.minWalkSpeed, to.maxWalkSpeed) = (from.minRunSpeed, from.maxRunSpeed, from.minWalkSpeed, from.maxWalkSpeed);
        (to.minBackStateTime, to.maxBackStateTime) = (from.minBackStateTime, from.maxBackStateTime);
        (to.backRate, to.defenseRate) = (from.backRate, from.defenseRate);
        (to.minMoveSelectCd, to.maxMoveSelectCd, to.mutexDistance) = (from.minMoveSelectCd, from.maxMoveSelectCd, from.mutexDistance);
        (to.minSearchTargetDistance, to.maxSearchTargetDistance) = (from.minSearchTargetDistance, from.maxSearchTargetDistance);
        (to.spawnParentTF, to.animatorTF, to.groundPoint, to.head) = (from.spawnParentTF, from.animatorTF, from.groundPoint, from.head);
        (to.hurtAC, to.deadEffect, to.hurtEffectPoints, to.skinAbout) = (from.hurtAC, from.deadEffect, from.hurtEffectPoints, from.skinAbout);
        (to.EliteEffect, to.cameraShark) = (from.EliteEffect, from.cameraShark);
        (to.drag, to.Bounce, to.normalDeadIs, to.flyDeadI) = (from.drag, from.Bounce, from.normalDeadIs, from.flyDeadI);
        (to.hpPercentageForKO, to.enemyTags, to.hljtHP, to.haveTyrants) = (from.hpPercentageForKO, from.enemyTags, from.hljtHP, from.haveTyrants);
    }
}
