namespace Game.Screens;

/// <summary>A card in the codex. Cards that the player lacks are dark, and sound different when pressed.</summary>
public abstract class ManualCard : Component
{
    public CardFace face;

    public int cardId { get; private set; }

    private bool IsOwned => UDataSupport.Instance.GetItemCount(cardId) > 0;

    public void Init(int cardId)
    {
        this.cardId = cardId;
        face.Show(cardId, ConfigData.Instance.cardConfigData[cardId][1].stars, IsOwned);
    }

    public void OnClickCard()
    {
        SoundManager.Play(IsOwned ? "codex.card" : "codex.missing");
        Select();
    }

    protected abstract void Select();
}
