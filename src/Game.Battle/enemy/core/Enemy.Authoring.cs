namespace Game.Battle;

/// <summary>Which states its animator serves: each behaviour is named after the one that it is for.</summary>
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

    /// <summary>The state that a behaviour is named after; the longer name wins.</summary>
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
}
