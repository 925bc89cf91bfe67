namespace Game.Screens;

/// <summary>Asks whether to revive a hero with a stone.</summary>
public sealed class FinalChallengeTipPanel : UPanelBase<FinalChallengeTipPanel>
{
    public Image playerIcon;
    public Text rivalCount;

    private Action? act;

    public static void Show(int playerId, int count, Action onConfirm) => Open().Refresh(playerId, count, onConfirm);

    public void Refresh(int playerId, int count, Action onConfirm)
    {
        act = onConfirm;
        ImageUtil.SetSprite(playerIcon, HeroBadge.InSkin(UDataManager.GetValueById<UDataItem>(playerId)?.icon ?? "", playerId));
        rivalCount.text = Language.Of("x{0}复活", count);
    }

    public void OnClickConfirm()
    {
        act?.Invoke();
        OnClose();
    }

    public override void OnClose()
    {
        act = null;
        HidePanelSelf();
    }
}
