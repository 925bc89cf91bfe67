namespace Game.Screens;

/// <summary>An item for sale on the night market.</summary>
public sealed class NewyearExchangeItem : Component
{
    public RewardItem item;
    public SceneObject selectObj;
    /// <summary>The animation of the selected item.</summary>
    public TweenComponent hop;
    public SceneObject alreadyGetObj;
    public Text costText;
    public Text exchangeText;
    public RewardAttr attr = new();
    public int costCount;
    /// <summary>How often the item can be bought.</summary>
    public int exchangeCount = 2;
    /// <summary>The item's key in the save; must be unique.</summary>
    public string exchangeKey = "";

    private Action<NewyearExchangeItem>? selectAction;
    private bool isEncode;

    public int Price => MethodExtension.Decode(costCount);
    public int Count => MethodExtension.Decode(attr.num);

    public int HasExchangeCount
    {
        get => UPlayerUtils.GetInt("newyearExchange" + exchangeKey, 0);
        set => UPlayerUtils.Save("newyearExchange" + exchangeKey, value);
    }

    public void Init(Action<NewyearExchangeItem> callback)
    {
        if (!isEncode)
        {
            attr.num = MethodExtension.Encode(attr.num);
            costCount = MethodExtension.Encode(costCount);
            isEncode = true;
        }
        selectAction = callback;
        item.Init(attr, encode: true, size: 60);
        RefreshProcess();
        HideSelect();
    }

    public void RefreshProcess()
    {
        costText.text = Texts.Of(Price);
        exchangeText.text = $"{Texts.Of(exchangeCount - HasExchangeCount)}/{Texts.Of(exchangeCount)}";
        alreadyGetObj.SetActive(!CanGet());
    }

    public void ShowSelect()
    {
        selectObj.SetActive(CanGet());
        if (CanGet()) hop.Restart();
    }

    public void HideSelect() => selectObj.Hide();
    public void OnClickGet() => selectAction?.Invoke(this);
    public bool CanGet() => HasExchangeCount < exchangeCount;

    public void OnClickExchange()
    {
        if (!CanGet())
        {
            Tip.Show("兑换次数已用完");
            return;
        }
        if (!UDataSupport.Instance.UseDiamond(Price))
        {
            TopUp.For(UConstants.DIAMOND_ID, Price, OnClickExchange);
            return;
        }
        HasExchangeCount++;
        SoundManager.Play("fair.trade");
        RewardPopUp.Give(new RewardAttr(attr.itemId, Count));
        RefreshProcess();
        selectAction?.Invoke(this);
    }
}
