namespace Game.Battle;

/// <summary>Shows the objects that match the fighter's life when this part is shown. Entries are sorted from the highest threshold down.</summary>
public sealed class ShowWithHP : Component
{
    public sealed class HPObj
    {
        /// <summary>Share of the fighter's maximum life.</summary>
        public float hpThreshold;
        public SceneObject[] obj = [];
    }

    public HPObj[] hpObj = [];

    private RoleBase? roleSelf;

    protected override void OnCreated() => roleSelf = GetInParents<RoleBase>(true);

    protected override void OnEnabled()
    {
        if (roleSelf == null) return;
        var matchingEntry = Array.Find(hpObj, entry => entry.hpThreshold * roleSelf.HP < roleSelf.curHp);
        if (matchingEntry != null) SetShown(matchingEntry, isShown: true);
    }

    protected override void OnDisabled()
    {
        foreach (var entry in hpObj) SetShown(entry, isShown: false);
    }

    private static void SetShown(HPObj entry, bool isShown)
    {
        foreach (var part in entry.obj) part.SetActive(isShown);
    }
}
