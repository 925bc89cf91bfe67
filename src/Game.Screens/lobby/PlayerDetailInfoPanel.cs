namespace Game.Screens;

/// <summary>A player's card: name, arena results, and the heroes, cards and runes in use. Part of many screens.</summary>
public sealed partial class PlayerDetailInfoPanel : Component
{
    /// <summary>From this rank on, players aren't listed.</summary>
    private const int FirstUnlistedRank = 9999;

    public Text? name;
    public Image? playerIcon;
    public Text score;
    public NumRoll? totalPower;
    public Text success;
    public Text successRate;
    public Image[] curFightLmrs = [];
    public Image[] mostFitCards = [];
    public Image[] mostFitRunes = [];
    public Text[] runeName = [];
    public SceneObject? obj_DuanWei;
    public Image? img_duanWei;
    // Rows that only the player's own card has.
    public SceneObject jifen;
    public SceneObject? fight;
    public SceneObject succe;
    public SceneObject succep;
    public Text? txt_rank;
    /// <summary>Holds these rows. The cards of other players show their first hero instead.</summary>
    public SceneObject? ownValues;
    public Image? img_leader;
    public SceneObject? btn_rename;

    private bool isLocalPlayer;

    private static DataManager Profile => DataManager.Instance;

    /// <summary>Shows the player's own card.</summary>
    public void Show()
    {
        Object.Show();
        RefreshRows(isLocalPlayer: true);
        var pvp = Profile.pvpHelper;
        if (txt_rank != null)
        {
            var rank = pvp.DivisionPlace;
            txt_rank.text = rank is > 0 and < FirstUnlistedRank ? Texts.Of(rank) : "未上榜";
        }
        UpdateAccountName();
        if (name != null) name.text = Nickname.OfPlayer;
        if (playerIcon != null) ImageUtil.SetSprite(playerIcon, Profile.pvpPlayerIcon);
        score.text = Texts.Of(RankedScore.Current);
        var team = Profile.GetPVPTeamIds();
        totalPower?.Show(team.Sum(member => Profile.GetPvpPower(member.roleId, IspvpPlayer: false, Index: 0)), fromZero: true);
        // Before the first fight there is no team, whose power would be 0.
        fight?.SetActive(team.Count > 0);
        success.text = Texts.Of(Profile.PVPSuccessTimes);
        successRate.text = Profile.PVPTotalTimes == 0 ? "暂无"
            : string.Format(System.Globalization.CultureInfo.InvariantCulture, "{0:0.00%}", (float)Profile.PVPSuccessTimes / Profile.PVPTotalTimes);
        int[] heroes = [.. team.Select(static member => member.roleId)];
        int[] cards = [.. Profile.GetCardLst(CardAndSlotAttr.全, fromBigToSmall: true).Select(static card => card.cardId)];
        int[] runes = [.. Profile.GetRuneLst().Select(static rune => rune.runeId)];
        ShowGear(heroes, Array.ConvertAll(heroes, Profile.GetSkinIndex), cards, runes, pvp.CurDivision);
    }

    /// <summary>Shows the card of another player, with data from a ranking.</summary>
    public void ShowInfo(string playerName, Sprite? icon, int[] heroes, int[] skins, int[] cards, int[] runes, Division division)
    {
        Object.Show();
        RefreshRows(isLocalPlayer: false);
        if (name != null) name.text = playerName;
        if (playerIcon != null) playerIcon.sprite = icon;
        if (img_leader != null) ImageUtil.SetSprite(img_leader, PictureNames.Figure(heroes.FirstOrDefault((int)RolesId.斐恩琉瑟)));
        ShowGear(heroes, skins, cards, runes, division);
    }

    public void OnClickToClose() => Object.Hide();
    public void OnClickToShowDuanWei() => obj_DuanWei?.Show();
    public void OnClickToCloseDuanWei() => obj_DuanWei?.Hide();

    private void RefreshRows(bool isLocalPlayer)
    {
        this.isLocalPlayer = isLocalPlayer;
        foreach (var row in (SceneObject?[])[ownValues, jifen, fight, succe, succep]) row?.SetActive(isLocalPlayer);
        btn_rename?.SetActive(isLocalPlayer && IsInLobby);
        img_leader?.Object.SetActive(!isLocalPlayer);
    }

    private void ShowGear(int[] heroes, int[] skins, int[] cards, int[] runes, Division division)
    {
        Fill(curFightLmrs, heroes.Length, i => PictureNames.InSkin(GetItem(heroes[i])?.icon ?? "", skins.ElementAtOrDefault(i)));
        Fill(mostFitCards, cards.Length, i => GetItem(cards[i])?.smallIcon);
        Fill(mostFitRunes, runes.Length, i => GetItem(runes[i])?.icon);
        runeName.Show(runes, static (name, rune) => name.text = UDataSupport.Instance.GetItemName(rune));
        if (img_duanWei != null) ImageUtil.SetSprite(img_duanWei, Profile.GetDivisionSprite(division));

        static UDataItem? GetItem(int itemId) => UDataManager.GetValueById<UDataItem>(itemId);
    }

    private static void Fill(Image[] images, int count, Func<int, string?> getSprite)
    {
        for (var i = 0; i < images.Length; i++)
        {
            images[i].Object.SetActive(i < count);
            if (i < count) ImageUtil.SetSprite(images[i], getSprite(i) ?? "");
        }
    }

    /// <summary>Updates the account, which may still have an older name.</summary>
    private static void UpdateAccountName()
    {
        if (Profile.PVPName == "" || Profile.PVPName == USDKUtils.UUser.NickName) return;
        USDKUtils.UUser.UpdateNickName(Profile.PVPName, "", (isAccepted, _) => DravoLog.Log(isAccepted ? "修改姓名成功" : "修改姓名失败"));
    }
}
