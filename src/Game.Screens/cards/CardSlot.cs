using System.Numerics;

namespace Game.Screens;

/// <summary>
/// A slot for a card: in a hero's deck, for food on the upgrade screen, or for an expedition. While empty, it shows which card it takes.
/// </summary>
public sealed class CardSlot : Component, IBeginDrag, IDrag, IEndDrag
{
    private const float TakeOutDistance = 1;
    private const float FlyBackSeconds = 0.3f;
    private const int MaxFoodStars = 3;

    public int slotId;
    public CardAndSlotAttr type;
    public bool isForUpgrade;
    public bool isForExpedition;

    public Image? cardSlotBg;
    public CardItem cardItem;
    public SceneObject? obj_lock;
    public Text? txt_unlock;
    /// <summary>Shown when a free card fits the slot.</summary>
    public SceneObject? obj_ready;
    public Text? txt_ready;
    /// <summary>Shown when the card isn't at its top level and the player has experience books.</summary>
    public SceneObject? obj_LevelUp;
    public ShowAttr[] showAttrs = [];
    /// <summary>The flash when a card is put in: white in a slot for any element, golden in the others.</summary>
    public SceneObject? obj_equipedEffectBai;
    public SceneObject? obj_equipedEffectChen;
    /// <summary>The flash when a card is taken out.</summary>
    public SceneObject? obj_disappearEffect;

    public int unLockLevel { get; private set; }
    public Card? preCard { get; private set; }
    public bool IsLocked => obj_lock is { ActiveSelf: true };

    private int shownHero;

    private static DataManager Profile => DataManager.Instance;
    private static int HeroId => (int)Profile.CurPlayerId;
    private static bool IsHeroOwned => UDataSupport.Instance.GetItemCount(HeroId) > 0;
    private bool IsInDeck => !isForUpgrade && !isForExpedition;

    /// <summary>Sets up a slot of the hero's deck. The effects play only for changes within one deck, not when another hero is shown.</summary>
    public void Init(int id, CardAndSlotAttr type, int unLockLevel, bool isReady)
    {
        slotId = id;
        this.type = type;
        this.unLockLevel = unLockLevel;
        if (shownHero != HeroId)
        {
            shownHero = HeroId;
            preCard = Profile.GetEquipedCardByCardPos(HeroId, slotId);
        }
        RefreshSuo();
        RefreshCardSlotBg(isReady);
        RefreshCardSlot();
    }

    public void RefreshSuo()
    {
        if (obj_lock == null || isForExpedition) return;
        obj_lock.SetActive(!IsHeroOwned || PlayerExperience.Level < unLockLevel);
        if (txt_unlock != null) txt_unlock.text = IsLocked && IsHeroOwned ? Language.Of("{0}级解锁", unLockLevel) : "";
    }

    public void RefreshCardSlot()
    {
        var card = FindCard();
        cardItem.Object.SetActive(card != null);
        cardSlotBg?.Object.SetActive(card == null);
        if (card != null)
        {
            cardItem.Transform.LocalPosition = Vector3.Zero;
            cardItem.Init(card.cardId, card.index, isForExpedition: isForExpedition);
            // In an expedition slot the mark for cards that are away says nothing new.
            if (isForExpedition) cardItem.obj_away?.Hide();
            if (IsInDeck)
            {
                cardItem.ShowEquippedBy(HeroId);
                // In a hero's own deck the hero's face on each card says nothing new.
                cardItem.obj_haveEquiped?.Hide();
            }
        }
        if (IsInDeck)
        {
            showAttrs.Show(card == null ? [] : CardWords.AttrsOf(card));
            obj_LevelUp?.SetActive(card != null && card.level < CardGrowth.MaxLevel(card.cardId) && Profile.HasExpCard());
        }
        var equipEffect = type == CardAndSlotAttr.全 ? obj_equipedEffectBai : obj_equipedEffectChen;
        if (card != null && !card.IsSame(preCard)) equipEffect?.Replay();
        else if (card == null && preCard != null) obj_disappearEffect?.Replay();
        preCard = card;
    }

    public void OnClickCardSlot()
    {
        // The expedition screen has its own list of cards.
        if (isForExpedition) return;
        if (IsLocked)
        {
            Tip.Show(IsHeroOwned ? Language.Of("玩家等级达到{0}级解锁", unLockLevel) : "人物未解锁");
            return;
        }
        if (isForUpgrade && CardUpgradePanel.Instance!.obj_tuPoBtn.ActiveSelf)
        {
            Tip.Show("请先突破卡牌");
        }
        else if (!isForUpgrade || Profile.GetCardLstForUpgrade(CardAndSlotAttr.全, MaxFoodStars).Count > 0)
        {
            SoundManager.self.SetEffectAC(SoundManager.self.click);
            SelectCardPanel.Show(Transform.Position, slotId, type, isForUpgrade);
        }
        else if (preCard != null)
        {
            PushPanel.Ask("是否卸载此卡牌？", RemoveFood);
        }
        else
        {
            CardUpgradePanel.Instance!.OfferBooks();
        }
    }

    public void OnBeginDrag(PointerData data)
    {
        if (isForUpgrade && preCard != null) data.CanClick = false;
    }

    /// <summary>A card that was put in as food can be dragged out of the slot.</summary>
    public void OnDrag(PointerData data)
    {
        if (!isForUpgrade || preCard == null) return;
        if (Rect!.TryScreenToLocal(data.Position, out var point)) cardItem.Transform.LocalPosition = new Vector3(point, 0);
    }

    public void OnEndDrag(PointerData data)
    {
        if (!isForUpgrade || preCard == null) return;
        var dragOffset = UISystem.ScreenToWorld(data.Position) - UISystem.ScreenToWorld(data.PressPosition);
        if (MathF.Abs(dragOffset.Y) > TakeOutDistance) RemoveFood();
        else Tween.LocalPosition(cardItem.Transform, Vector3.Zero, FlyBackSeconds).Eased(Ease.OutBounce).Unscaled();
    }

    private Card? FindCard()
    {
        if (isForUpgrade) return Profile.GetCardForUpgradeByCardPos(slotId);
        if (!isForExpedition) return Profile.GetEquipedCardByCardPos(HeroId, slotId);
        var entrance = GetInParents<IExpeditionEntrance>(withHidden: true)!;
        return Profile.GetExpeditionCardByCardPos(entrance.entranceIndex, slotId);
    }

    private void RemoveFood()
    {
        if (preCard != null) Profile.RemoveCardForUpgrade(preCard.cardPos);
    }

    private void RefreshCardSlotBg(bool isReady)
    {
        var openBackground = BackgroundOf(type) + (isReady ? "_on" : "");
        if (cardSlotBg != null) ImageUtil.SetSprite(cardSlotBg, IsLocked ? "deck_place_lock" : openBackground);
        obj_ready?.SetActive(isReady);
        if (txt_ready != null) txt_ready.text = type == CardAndSlotAttr.全 ? "放张卡" : $"放{type}卡";
    }

    private static string BackgroundOf(CardAndSlotAttr type) => "deck_place_" + type switch
    {
        CardAndSlotAttr.光 => "light",
        CardAndSlotAttr.暗 => "dark",
        CardAndSlotAttr.风 => "wind",
        CardAndSlotAttr.水 => "water",
        CardAndSlotAttr.火 => "fire",
        CardAndSlotAttr.土 => "earth",
        _ => "all",
    };
}
