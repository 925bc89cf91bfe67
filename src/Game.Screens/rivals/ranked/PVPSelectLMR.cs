namespace Game.Screens;

/// <summary>A hero in a strip of the ranked lobby. A click adds the hero to the team shown there, another one removes the hero again.</summary>
public sealed class PVPSelectLMR : DragItem
{
    public ItemIdEnum lmr;
    public SceneObject zhan;
    public Image img_icon;
    public Image img_grade;
    public SceneObject obj_lock;

    /// <summary>The hero's position in the team; -1 for none.</summary>
    public int pos { get; private set; } = -1;

    private static PVPPreparePanel Lobby => PVPPreparePanel.Instance!;

    private bool IsAvailable => UDataSupport.Instance.GetItemCount((int)lmr) > 0 || lmr == Lobby.curTestPvpId;

    protected override Image Picture => img_icon;

    public void Init()
    {
        HeroBadge.Show(img_grade, (int)lmr);
        obj_lock.SetActive(!IsAvailable);
        var teamMember = IsAvailable ? Lobby.pvpTeamIds.Find(member => member.roleId == (int)lmr) : null;
        SetPosition(teamMember?.pos ?? -1);
    }

    public void OnClickToSelect()
    {
        if (!IsAvailable)
        {
            Tip.Show("角色尚未解锁");
            return;
        }
        var team = Lobby.pvpTeamIds;
        var slots = Lobby.rolesInfoAndModel;
        if (pos >= 0)
        {
            team.RemoveAll(member => member.pos == pos);
            slots[pos].Hide();
            SetPosition(-1);
            SoundManager.self.SetEffectAC(SoundManager.self.exit);
        }
        else if (team.Count < slots.Length)
        {
            SetPosition(Enumerable.Range(0, slots.Length).First(position => !team.Exists(member => member.pos == position)));
            team.Add(new PVPRoleId(pos, (int)lmr, skinIndex: 0));
            slots[pos].Show((int)lmr);
            SoundManager.self.SetEffectAC(SoundManager.self.click);
        }
        DataManager.Instance.SavePVPTeamIds(team);
    }

    /// <summary>Heroes can't be dropped anywhere, so the picture always flies back.</summary>
    protected override void OnDropped(System.Numerics.Vector3 position) => PushBack();

    private void SetPosition(int position)
    {
        pos = position;
        zhan.SetActive(position >= 0);
    }
}
