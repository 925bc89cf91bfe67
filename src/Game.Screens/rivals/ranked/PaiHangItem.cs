namespace Game.Screens;

/// <summary>A row of the ranking: another player, a computer-controlled rival, or the player's own entry.</summary>
public sealed class PaiHangItem : Component
{
    private const int MedalCount = 3;

    public Image player123;
    public Text player456;
    public Image playerIcon;
    public Text playerName;
    public Text playerJiFen;
    public Text playerPower;
    public SceneObject[] playerDis = [];
    public Image[] playerHeads = [];
    public Image[] playerQualitys = [];
    public PlayerDetailInfoPanel? playerdetailInfo;

    public int rankNum { get; private set; }
    public List<int> roleId { get; } = [];
    public List<int> skinIndex { get; } = [];
    public List<Card> equipCard { get; } = [];
    public List<Rune> equipRune { get; } = [];
    public Division curDivision { get; private set; }
    /// <summary>Whether the heroes are shown in the player's own skins.</summary>
    public bool isSelf { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public void Init(InfoOfUser? user)
    {
        Clear();
        Object.SetActive(user != null);
        if (user == null) return;
        isSelf = WorldRankItem.IsLocalPlayer(user.uid);
        ShowRank(user.rank);
        ShowPlayer(user.icon, WorldRankItem.NameOf(user.uid, user.nickname), user.score, user.power);
        curDivision = (Division)user.division;
        user.roleInfo ??= [];
        foreach (var hero in user.roleInfo)
        {
            var shownSkin = isSelf ? Profile.GetSkinIndex(hero.roleId) : hero.skinIndex;
            AddHero(hero.roleId, hero.skinIndex, shownSkin, RivalPortraits.QualityIcon(hero.quality));
            if (hero.equipCard != null && hero.equipCard.TryGetValue(hero.roleId, out var deck)) equipCard.AddRange(deck);
        }
        Card[] sortedCards =
            [.. equipCard.OrderByDescending(card => card.star).ThenByDescending(card => card.level).ThenByDescending(card => card.cardId)];
        equipCard.Clear();
        equipCard.AddRange(sortedCards);
        equipRune.AddRange(user.equipRune ?? []);
    }

    public void InitOf(PVPPreparePanel.RankItem? user)
    {
        Clear();
        Object.SetActive(user != null);
        if (user == null) return;
        isSelf = true;
        ShowRank(user.rank);
        ShowPlayer(user.playerIcon, user.name, user.score, user.power);
        curDivision = user.curDivision;
        for (var i = 0; i < user.roleId.Length; i++)
        {
            AddHero(user.roleId[i], skin: 0, Profile.GetSkinIndex(user.roleId[i]), DataManager.player_DCBAS + user.quality.ElementAtOrDefault(i));
        }
        equipCard.AddRange(user.cardId.Select(card => new Card(card, index: 1, cardPos: -1)));
        equipRune.AddRange(user.runeId.Select(rune => new Rune(rune, index: 1, runeSlot: 0)));
    }

    /// <summary>Shows the player's own row from the service's entry. An entry without a name means that the player isn't listed yet.</summary>
    public void InitUser(InfoOfUser user)
    {
        Clear();
        Object.Show();
        isSelf = true;
        player123.Object.Hide();
        player456.Object.Show();
        if (user.nickname is { Length: > 0 } name) ShowListed(user, name);
        else ShowUnlisted();
    }

    public void OnClick()
    {
        SoundManager.self.SetEffectAC(SoundManager.self.click);
        int[] skins = [.. isSelf ? roleId.Select(Profile.GetSkinIndex) : skinIndex];
        playerdetailInfo?.ShowInfo(playerName.text, playerIcon.sprite, [.. roleId], skins, [.. equipCard.Select(card => card.cardId)],
            [.. equipRune.Select(rune => rune.runeId)], curDivision);
    }

    private void ShowListed(InfoOfUser user, string name)
    {
        if (Profile.PVPName is { Length: > 0 } localName && localName != name)
        {
            USDKUtils.UUser.UpdateNickName(localName, "", (isAccepted, _) => DravoLog.Log(isAccepted ? "修改姓名成功" : "修改姓名失败"));
        }
        rankNum = user.rank;
        player456.text = Texts.Of(rankNum);
        var power = 0;
        user.roleInfo ??= [];
        foreach (var hero in user.roleInfo)
        {
            AddHero(hero.roleId, hero.skinIndex, Profile.GetSkinIndex(hero.roleId), RivalPortraits.QualityIcon(hero.quality));
            power += Profile.GetPvpPower(hero.roleId, IspvpPlayer: false, Index: 0);
        }
        ShowPlayer(user.icon, name, RankedScore.Current, power);
        curDivision = (Division)user.division;
    }

    private void ShowUnlisted()
    {
        player456.text = "未上榜";
        var team = Profile.GetPVPTeamIds();
        foreach (var hero in team)
        {
            var quality = DataManager.player_DCBAS + UDataSupport.Instance.GetPlayerQuality(hero.roleId);
            AddHero(hero.roleId, hero.skinIndex, Profile.GetSkinIndex(hero.roleId), quality);
        }
        var power = team.Sum(hero => Profile.GetPvpPower(hero.roleId, IspvpPlayer: false, Index: 0));
        ShowPlayer(Profile.pvpPlayerIcon, Nickname.OfPlayer, RankedScore.Current, power);
    }

    private void Clear()
    {
        roleId.Clear();
        skinIndex.Clear();
        equipCard.Clear();
        equipRune.Clear();
        foreach (var slot in playerDis) slot.Hide();
    }

    private void ShowRank(int rank)
    {
        rankNum = rank;
        var hasMedal = rank <= MedalCount;
        player123.Object.SetActive(hasMedal);
        player456.Object.SetActive(!hasMedal);
        if (hasMedal) ImageUtil.SetSprite(player123, "UI_paihang_" + Texts.Of(rank));
        else player456.text = Texts.Of(rank);
    }

    private void ShowPlayer(string? icon, string? name, int score, int power)
    {
        ImageUtil.SetSprite(playerIcon, icon ?? "");
        playerName.text = name ?? "";
        playerJiFen.text = Texts.Of(score);
        playerPower.text = Texts.Of(power);
    }

    /// <summary>Adds a hero to the details, and to the row while it has room.</summary>
    private void AddHero(int hero, int skin, int shownSkin, string qualityIcon)
    {
        var index = roleId.Count;
        roleId.Add(hero);
        skinIndex.Add(skin);
        if (index >= playerDis.Length) return;
        playerDis[index].Show();
        ImageUtil.SetSprite(playerHeads[index], PictureNames.InSkin(RivalPortraits.IconOf(hero), shownSkin));
        ImageUtil.SetSprite(playerQualitys[index], qualityIcon);
    }
}
