namespace Game.Screens;

/// <summary>A way to get stronger. Shown if it is available to the player, and marked if it can be used at once.</summary>
public sealed class StrongerItem : Component
{
    private const int GrowthPack = (int)ItemIdEnum.成长礼包;
    private const int GrowthPackPage = 400;

    public StrongType type;
    public SceneObject obj_point;
    public Text txt_words;
    public SceneObject btn_go;
    /// <summary>The gold button, shown over the plain one.</summary>
    public SceneObject gold;
    /// <summary>The packs for the player's levels.</summary>
    public int[] giftId = [280, 281, 282];

    /// <summary>The hero who was selected when another screen was opened from here.</summary>
    public int savePlayerI { get; private set; }

    private bool wasCurrencyOpen;
    private string originalText = "";

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private static bool HasEmptySlot => CardSlotManager.Instance!.IsCanEquipCard((int)Profile.CurPlayerId);

    /// <summary>Whether the current hero can grow without money right now.</summary>
    public static bool CanGrow
        => Array.Exists([StrongType.技能升级, StrongType.卡牌升级, StrongType.神器升级, StrongType.装备升级], static type => IsUnlocked(type) && CanImprove(type));

    /// <summary>Whether this is the next thing to do, which makes its button gold.</summary>
    public bool IsNext { set => gold.SetActive(value); }
    public bool CanImproveNow => Object.ActiveSelf && CanImprove(type);
    /// <summary>The visible button. The gold one also has a key.</summary>
    public Transform Button => (gold.ActiveSelf ? gold : btn_go).Transform;

    /// <summary>When the player comes back from a growth screen, other ways may be available.</summary>
    protected override void OnEnabled() => Refresh();

    public void Refresh()
    {
        var isAvailable = IsUnlocked(type);
        if (type == StrongType.立即变强) isAvailable = ShowGiftBox.CanOffer && (Store.GetItemCount(GrowthPack) <= 0 || !IsBuyLevelGift());
        Object.SetActive(isAvailable);
        if (!isAvailable) return;
        if (originalText == "") originalText = txt_words.text;
        obj_point.SetActive(HasUpgrade(type));
        txt_words.text = (type, obj_point.ActiveSelf) switch
        {
            (StrongType.卡牌升级, true) when !HasEmptySlot => "来新卡了，去看看。",
            (_, true) => originalText,
            (StrongType.卡牌升级, _) when DeckPlan.Of((int)Profile.CurPlayerId).Count > 0 => "手上有更合适的卡，换上它。",
            (StrongType.卡牌升级, _) when DeckPlan.CanLevelUp((int)Profile.CurPlayerId) => "手上还有经验书，喂给卡组里的卡。",
            (StrongType.卡牌升级, _) => "手上没有更合适的卡。抽到新卡再来。",
            (StrongType.神器升级, _) => "材料还不够。",
            (StrongType.装备升级, _) when CanImprove(type) => originalText,
            (StrongType.装备升级, _) => "眼下没有更好的了。",
            (StrongType.技能升级, _) when CanImprove(type) => "碎片够了，到属性页给英雄升阶。",
            (StrongType.技能升级, _) => "眼下练不了更多。你升级、英雄升阶后再来。",
            _ => "",
        };
    }

    /// <summary>Whether the player has bought all packs for levels.</summary>
    public bool IsBuyLevelGift() => Array.TrueForAll(giftId, gift => Store.GetItemCount(gift) > 0);

    public void OnClickToStronger()
    {
        savePlayerI = Profile.curPlayerI;
        if (type != StrongType.立即变强) HideCoveringScreens();
        switch (type)
        {
            case StrongType.卡牌升级:
                Profile.isGetNewCard = false;
                CardGroupPanel.Show(HideCurrencyAndReturn);
                break;
            case StrongType.神器升级:
                HolySelectPanel.Show(FaildBack);
                break;
            case StrongType.装备升级:
                DevicesPanelNew.Show(FaildBack);
                break;
            case StrongType.技能升级:
                LumaronUpgradePanel.Show(HideCurrencyAndReturn, isClick: true);
                break;
            case StrongType.立即变强 when !IsBuyLevelGift():
                FuLiPanel.Show(FuLiType.等级礼包);
                break;
            case StrongType.立即变强:
                GiftPanel.Show(GrowthPack, GrowthPackPage, FaildBack);
                break;
        }
    }

    /// <summary>Leads back from the other screen: to the one with this list, or to the lobby if the list was opened after a battle.</summary>
    public void FaildBack()
    {
        Profile.curPlayerI = savePlayerI;
        var parentPanel = GetInParents<UVisualPanel>(withHidden: true)!;
        if (parentPanel is StrongerPanel { isFromResult: true })
        {
            BattleExit.Leave(parentPanel, SelectRolePanel.Show);
            return;
        }
        if (parentPanel is StrongerPanel)
        {
            StrongerPanel.Show(isResult: false);
        }
        else
        {
            UPanelManager.Instance!.TrimHistoryAfter(parentPanel.panelName);
            UPanelManager.Instance.OpenPanel(parentPanel.panelName);
        }
        if (wasCurrencyOpen) CurrencyPanel.Show();
    }

    /// <summary>
    /// Cards and relics are available once their tutorial has begun. The tutorial of the cards only comes at one stage of the game; later
    /// on, cards are available without it.
    /// </summary>
    private static bool IsUnlocked(StrongType type) => type switch
    {
        StrongType.卡牌升级 => Profile.guideCardGroup != DeckTutorial.Open || Profile.savePassChapterI > FeatureUnlocks.DeckStage,
        StrongType.神器升级 => Profile.guideHolyUpLv != RelicTutorial.Upgrade,
        StrongType.装备升级 => FeatureUnlocks.AreDevicesOpen,
        _ => true,
    };

    /// <summary>
    /// The marks don't cover everything: a full deck can improve, too, and so can devices by others of the same level. The screen with the skills
    /// also upgrades the hero.
    /// </summary>
    private static bool CanImprove(StrongType type)
    {
        var hero = (int)Profile.CurPlayerId;
        return HasUpgrade(type) || type switch
        {
            StrongType.卡牌升级 => DeckPlan.Of(hero).Count > 0 || DeckPlan.CanLevelUp(hero),
            StrongType.技能升级 => Store.GetItemCount(hero) > 0 && Profile.CanRaisePoints(hero),
            StrongType.装备升级 => BetterDevices.Of(Profile).Count > 0,
            _ => false,
        };
    }

    private static bool HasUpgrade(StrongType type)
    {
        var hero = (int)Profile.CurPlayerId;
        return type switch
        {
            StrongType.卡牌升级 => Profile.isGetNewCard || HasEmptySlot,
            StrongType.神器升级 => Store.IsHolyCanUp(),
            StrongType.装备升级 => Store.IsDevicesCanPowerUp(hero) || Store.IsDevicesCanReplace(hero),
            StrongType.技能升级 => Store.IsSkillCanUp(hero),
            _ => true,
        };
    }

    /// <summary>The growth screens show the hero on the stage, so no other screen may cover it.</summary>
    private void HideCoveringScreens()
    {
        wasCurrencyOpen = UPanelManager.Instance!.IsOpen(nameof(CurrencyPanel));
        UPanelManager.Instance.HideFullScreens();
    }

    private void HideCurrencyAndReturn()
    {
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        FaildBack();
    }
}
