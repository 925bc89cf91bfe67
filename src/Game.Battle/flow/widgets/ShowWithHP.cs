namespace Game.Battle;

/// <summary>Shows what fits the fighter's life at the moment it is shown itself. The highest threshold stands first.</summary>
public sealed class ShowWithHP : Component
{
    public sealed class HPObj
    {
        /// <summary>Share of his whole life.</summary>
        public float hpThreshold;
        public SceneObject[] obj = [];
    }

    public HPObj[] hpObj = [];

    private RoleBase? roleSelf;

    protected override void OnCreated() => roleSelf = GetInParents<RoleBase>(true);

    protected override void OnEnabled()
    {
        if (roleSelf != null && Array.Find(hpObj, entry => entry.hpThreshold * roleSelf.HP < roleSelf.curHp) is { } fitting) Set(fitting, true);
    }

    protected override void OnDisabled()
    {
        foreach (var entry in hpObj) Set(entry, false);
    }

    private static void Set(HPObj entry, bool isShown)
    {
        foreach (var part in entry.obj) part.SetActive(isShown);
    }
}
