namespace Game.Screens;

/// <summary>The player's three heroes for the arena.</summary>
public sealed partial class LeitaiPanel
{
    private const int TeamSize = 3;

    public SceneObject[] places = [];
    public SceneObject btn_start;
    public Image[] roleIcons = [];
    public Image[] roleQualitys = [];
    public Transform itemParent;
    public UIRoleHeadIconItem item;
    public SceneObject changeRoleObj;
    public Text myRankText;
    public Text myName;
    public Text myPower;
    /// <summary>The full figure of the first hero.</summary>
    public Image myFigure;

    public List<PVPRoleId>? pvpTeam { get; private set; }
    public List<UIRoleHeadIconItem> itemLst { get; } = [];
    public int selectIndex { get; private set; }

    ScrollView? IHeroChoice.List => null;

    public void RefreshPvpTeam()
    {
        pvpTeam ??= Profile.GetPVPTeamIds();
        pvpTeam.RemoveAll(hero => !IsOwned(hero.roleId) && !IsOnTrial(hero.roleId));
        for (var i = 0; i < roleIcons.Length; i++)
        {
            var hero = pvpTeam.ElementAtOrDefault(i)?.roleId;
            roleIcons[i].Object.SetActive(hero != null);
            roleQualitys[i].Object.SetActive(hero != null);
            if (hero is not { } heroId) continue;
            ImageUtil.SetSprite(roleIcons[i], HeroBadge.InSkin(Profile.GetLeitaiRoleIcon(heroId), heroId));
            ImageUtil.SetSprite(roleQualitys[i], RivalPortraits.QualityIcon(UDataSupport.Instance.GetItemLevel(Profile.GetPlayerQualityId(heroId))));
        }
        myPower.text = Language.Of("{0} · 不计装备", Texts.Of(Pvp.GetLocalTotalPower()));
        myName.text = Nickname.OfPlayer;
        myFigure.Object.SetActive(pvpTeam.Count > 0);
        if (pvpTeam is [var firstHero, ..]) ImageUtil.SetSprite(myFigure, PictureNames.Figure(firstHero.roleId));
        HighlightNextStep(pvpTeam.Count);
        ColorRivalPower();
    }

    public void OnClickChangeRole(int index)
    {
        selectIndex = index;
        Profile.curPlayerIndex = index;
        changeRoleObj.Show();
        UIRoleHeadIconItem.ShowAll(item, itemParent, itemLst);
    }

    public void OnClickHideChangeRole() => changeRoleObj.Hide();

    public bool IsOnTrial(int hero) => Pvp.DailyTestRole.Contains((RolesId)hero);

    public bool IsSelected(int hero) => pvpTeam?.ElementAtOrDefault(selectIndex)?.roleId == hero;

    public bool IsInOtherSlot(int hero)
    {
        var index = GetSameIdInTeam(hero);
        return index >= 0 && index != selectIndex;
    }

    public void SelectHero(int hero) => SaveRole();

    /// <summary>Puts the hero that was clicked into the selected slot. If the hero is in the team already, the two heroes swap slots.</summary>
    public void SaveRole()
    {
        pvpTeam ??= Profile.GetPVPTeamIds();
        var team = pvpTeam;
        var hero = (int)Profile.CurPlayerId;
        var currentIndex = GetSameIdInTeam(hero);
        if (currentIndex < 0 && selectIndex >= team.Count)
        {
            team.Add(new PVPRoleId(selectIndex, hero, skinIndex: 0));
        }
        else if (selectIndex >= team.Count)
        {
            Tip.Show("已选择");
        }
        else
        {
            if (currentIndex >= 0) team[currentIndex].roleId = team[selectIndex].roleId;
            team[selectIndex].roleId = hero;
        }
        // The fight sorts the team by position, and the player may have pressed the last slot first.
        for (var i = 1; i < team.Count; i++) team[i].pos = Math.Max(team[i].pos, team[i - 1].pos);
        Profile.SavePVPTeamIds(team);
        RefreshPvpTeam();
        changeRoleObj.Hide();
    }

    /// <summary>Returns the hero's index in the team, or -1.</summary>
    public int GetSameIdInTeam(int id) => pvpTeam?.FindLastIndex(hero => hero.roleId == id) ?? -1;

    /// <summary>Lets the Space key press the first empty slot, or the start button once the team is complete.</summary>
    private void HighlightNextStep(int memberCount)
    {
        for (var i = 0; i < places.Length; i++) places[i].Get<DelayedHotkey>()!.Enabled = i == memberCount;
        NextButton.Highlight(btn_start, memberCount >= TeamSize);
    }

    private static bool IsOwned(int hero) => UDataSupport.Instance.GetItemCount(hero) > 0;
}
