using System.Collections;

namespace Game.Screens;

/// <summary>The two heroes who go into the level; the one in the selected slot is shown.</summary>
public sealed class HeroPanel_LevelPreparePanel : Component
{
    private const int Stamina = (int)ItemIdEnum.能量;
    private const int SlotCount = 2;

    public Image heroName;
    public Image img_lmrtype;
    public UIModelItem hero;
    /// <summary>The power of the strongest hero in the line-up.</summary>
    public ImageNunRoll power;
    /// <summary>One bar for each range: from 60 %, from 30 %, and below.</summary>
    public Image[] strFillAmount = [];
    public Text strText;
    /// <summary>The second slot is hidden while the player has only one hero.</summary>
    public TeamPlace[] selectRoleSprites = [];
    public SceneObject changeBtn;

    /// <summary>The slot of the line-up that is shown.</summary>
    public int index { get; private set; }
    public int prePower { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    protected override void OnEnabled()
    {
        var team = Profile.GetSelectRoleTeamIds();
        // The slot that was pressed last may belong to another line-up, which has more heroes.
        index = Profile.curPlayerIndex;
        var isValid = index < SlotCount && index < team.Count && Profile.PlayerIds.Contains(team[index].roleId);
        if (!isValid) index = 0;
        Profile.curPlayerIndex = index;
        Profile.curPlayerI = Profile.GetPlayerIndex(team[index].roleId);
        this.Listen(EnergyAddEvent.ENERGY_ADD_EVENT, RefreshHeroInfo);
        this.Listen(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, RefreshTiLi);
        this.Listen(CardEquipedEvent.CARD_EQUIPED_EVENT, RefreshHeroInfo);
        this.Listen(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, RefreshHeroInfo);
    }

    public void RefreshHeroInfo()
    {
        // For an empty slot, the hero who was shown before stays visible.
        var shownHero = Profile.GetSelectRoleTeamIds().ElementAtOrDefault(index)?.roleId ?? 0;
        if (UDataManager.GetValueById<UDataItem>(shownHero) is { } row)
        {
            ImageUtil.SetSprite(heroName, row.nameIcon);
            ImageUtil.SetSprite(img_lmrtype, PictureNames.HeroClass(row.roleType));
            hero.ShowUIModel(shownHero, index: -1, async: false);
        }
        RestartRoutine(nameof(RefreshPower), Profile.GetTeamMaxPower());
        RefreshCurHeroInfo();
        RefreshTiLi();
    }

    public void OnclickSelectRole(int i)
    {
        DravoLog.Log("OnclickSelectRole: " + Texts.Of(i));
        var picker = GetInParents<LevelPreparePanel>(withHidden: true)!;
        if (i == index || !Profile.CheckAllRoleCount(2))
        {
            Profile.curPlayerIndex = index;
            picker.OnClickToChangeRole();
            return;
        }
        index = i;
        Profile.curPlayerIndex = i;
        if (i == 1) LineUp.AddSecondSlot();
        var team = Profile.GetSelectRoleTeamIds();
        picker.OnClickToChangeRole();
        if (team[index].roleId != 0) Profile.curPlayerI = Profile.GetPlayerIndex(team[index].roleId);
        RefreshHeroInfo();
    }

    /// <summary>Selects the first hero if the slot that is shown is still empty.</summary>
    public void EnsureHeroSelected()
    {
        var hero = Profile.GetSelectRoleTeamIds().ElementAtOrDefault(index)?.roleId ?? 0;
        if (hero == 0) ShowMember(0);
        else Profile.curPlayerI = Profile.GetPlayerIndex(hero);
    }

    /// <summary>Shows the hero in a slot. Returns false if the slot is already shown, or empty.</summary>
    public bool ShowMember(int i)
    {
        var hero = Profile.GetSelectRoleTeamIds().ElementAtOrDefault(i)?.roleId ?? 0;
        if (i == index || hero == 0) return false;
        index = i;
        Profile.curPlayerIndex = i;
        Profile.curPlayerI = Profile.GetPlayerIndex(hero);
        RefreshHeroInfo();
        return true;
    }

    /// <summary>Puts the chosen hero into the slot that is shown. If that hero was in the other slot, the two heroes swap.</summary>
    public void SaveCurRole()
    {
        index = LineUp.SetHero((int)Profile.CurPlayerId, index);
        Profile.curPlayerIndex = index;
        LineUp.IsPickTaught = true;
    }

    private IEnumerator RefreshPower(int target) => LerpRoutine.Count(prePower, target, seconds: 1, value =>
    {
        power.Show(value);
        if (value == target) prePower = target;
    }, unscaled: true);

    private void RefreshCurHeroInfo()
    {
        LineUp.Show(selectRoleSprites, index);
        changeBtn.Hide();
    }

    private void RefreshTiLi()
    {
        var count = UDataSupport.Instance.GetItemCount(Stamina);
        var maxCount = UDataSupport.Instance.GetMaxTiLi(Stamina);
        strText.text = $"{count}/{maxCount}";
        StaminaBar.Show(strFillAmount, (float)count / maxCount);
    }
}
