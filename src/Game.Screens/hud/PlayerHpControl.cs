using System.Collections;

namespace Game.Screens;

/// <summary>A hero's face, name, level and life. One shows the player's hero; in fights between players another one shows the rival's.</summary>
public sealed class PlayerHpControl : Component
{
    private const float EaseSeconds = 0.3f;
    private const float LowHpRatio = 0.3f;

    public Image img_roleHeadIcon;
    public Text txt_roleName;
    public Text txt_roleLv;
    public Image img_roleHp;
    /// <summary>Flashes over the life that is left when it is low.</summary>
    public SceneObject obj_roleHpEffect;
    public bool isPlayer = true;

    /// <summary>The last reported life, as a share of the full life.</summary>
    private float curValue = 1;

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Starts with full life or, in the final challenge, with what the hero has left.</summary>
    public void Init()
    {
        curValue = Profile.gameMode == GameMode.终极试炼
            && Profile.FinalPlayerHpDic.TryGetValue(Profile.FinalChallengeRoleId, out var savedHp) ? savedHp : 1;
        // This also ends the warning for low life after a revival.
        ShowHp(curValue);
    }

    public void ChangePlayer()
    {
        var heroId = isPlayer ? (int)Profile.CurPlayerId : Profile.CurPVPPlayerId;
        if (UDataManager.GetValueById<UDataItem>(heroId) is not { } hero) return;
        var rival = Profile.pvpHelper.PvpPlayerUser;
        var skin = isPlayer ? Profile.GetSkinIndex(heroId) : rival?.roleInfo?.Find(role => role.roleId == heroId)?.skinIndex ?? 0;
        ImageUtil.SetSprite(img_roleHeadIcon, PictureNames.InSkin(hero.icon, skin));
        // In fights between players the players' own names are shown.
        if (Profile.gameMode != GameMode.PVP) txt_roleName.text = Language.Of(hero.name);
        else txt_roleName.text = isPlayer ? Nickname.OfPlayer : rival?.nickname ?? "";
        txt_roleLv.text = Texts.Of(isPlayer ? PlayerExperience.Level : rival?.PlayerLv ?? 0);
    }

    /// <summary>Keeps the hero's remaining life for the next fight of the final challenge.</summary>
    public void RecorderPlayerHp() => Profile.FinalPlayerHpDic[Profile.FinalChallengeRoleId] = curValue;

    protected override void OnEnabled()
    {
        ChangePlayer();
        this.Listen<PlayerHpChange>(PlayerHpChange.EVENT_TAG, PlayerHpChangeEventCall);
        this.Listen<ChangePlayerEvent>(ChangePlayerEvent.EVENT_TAG, evt =>
        {
            if (evt.isPlayer == isPlayer) ChangePlayer();
        });
    }

    private void PlayerHpChangeEventCall(PlayerHpChange evt)
    {
        if (evt.isPlayer != isPlayer) return;
        curValue = (float)evt.curHp / evt.totalHp;
        var resultData = LevelGoalManager.Instance!.gameResultData;
        resultData.hpHave = MathF.Min(resultData.hpHave, curValue);
        RestartRoutine(nameof(RefreshPlayerHp), curValue);
    }

    private IEnumerator RefreshPlayerHp(float target) => LerpRoutine.To(img_roleHp.fillAmount, target, EaseSeconds, ShowHp);

    private void ShowHp(float hpRatio)
    {
        img_roleHp.fillAmount = obj_roleHpEffect.Get<Image>()!.fillAmount = hpRatio;
        obj_roleHpEffect.SetActive(hpRatio < LowHpRatio);
    }
}
