namespace Game.Screens;

/// <summary>A hero in the list from which the player picks. A click adds the hero to the team.</summary>
public sealed class PVPSelectLMRItem : Component
{
    private static readonly Color InTeamTint = new(0.45f, 0.5f, 0.65f);

    /// <summary>Enabled while the hero is in the team.</summary>
    public Image Img_zhan;
    public Image Img_grade;
    public Image Img_role;
    /// <summary>The hero's darkened face below the lock.</summary>
    public Image Img_IsBuy;
    public SceneObject obj_lock;
    public SceneObject obj_GuideBtn;
    /// <summary>Shown when the hero can be used for free today.</summary>
    public SceneObject freeTag;
    /// <summary>Marks the next hero to pick, and shows the key that does so.</summary>
    public SceneObject obj_proposed;

    /// <summary>The hero's position in the team; -1 for none.</summary>
    public int pos { get; private set; }
    public int roleId { get; private set; }
    /// <summary>Whether this is the trial hero of the first fight.</summary>
    public bool isPVPTest { get; set; }
    public bool CanJoin => IsAvailable && !Img_zhan.Enabled;

    private static DataManager Profile => DataManager.Instance;
    private static PVPRolePanel Panel => PVPRolePanel.Instance!;

    private bool IsOnTrial => Profile.pvpHelper.DailyTestRole.Contains((RolesId)roleId);
    private bool IsAvailable => UDataSupport.Instance.GetItemCount(roleId) > 0 || IsOnTrial;

    public void Init(int itemId)
    {
        roleId = itemId;
        obj_GuideBtn.Hide();
        var iconName = HeroBadge.InSkin(Profile.GetPVPRoleIcon(roleId), roleId);
        ImageUtil.SetSprite(Img_role, iconName);
        ImageUtil.SetSprite(Img_IsBuy, iconName);
        HeroBadge.Show(Img_grade, roleId);
        obj_lock.SetActive(!IsAvailable);
        Img_grade.Object.SetActive(IsAvailable);
        freeTag.SetActive(IsOnTrial);
        SetPosition(-1);
    }

    public void OnClickToSelect()
    {
        if (Panel.roleConfirm) return;
        obj_GuideBtn.Hide();
        if (!IsAvailable && !isPVPTest)
        {
            Tip.Show("角色尚未解锁");
            return;
        }
        var team = Panel.pvpTeamIds;
        if (Img_zhan.Enabled)
        {
            Tip.Show("角色已出战");
        }
        else if (team.Count >= Panel.Icon_player.Length)
        {
            Tip.Show("出战角色已满");
        }
        else
        {
            SetPosition(Enumerable.Range(0, Panel.Icon_player.Length).First(position => !team.Exists(member => member.pos == position)));
            team.Add(new PVPRoleId(pos, roleId, skinIndex: 0));
            SoundManager.self.SetEffectAC(SoundManager.self.click);
            Panel.CheckRoleIcon(pos, roleId);
        }
        Profile.SavePVPTeamIds(team);
    }

    /// <summary>Called when the hero was removed from the team.</summary>
    public void LeaveTeam()
    {
        obj_lock.Hide();
        SetPosition(-1);
    }

    private void SetPosition(int position)
    {
        pos = position;
        Img_zhan.Enabled = position >= 0;
        Img_role.color = position >= 0 ? InTeamTint : Color.White;
    }
}
