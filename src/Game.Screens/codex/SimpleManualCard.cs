namespace Game.Screens;

/// <summary>One card of a hand; a tap leads to it.</summary>
public sealed class SimpleManualCard : Component
{
    public CardFace face;

    public int cardId { get; private set; }

    public void Init(int cardId)
    {
        this.cardId = cardId;
        face.Show(cardId, ConfigData.Instance.cardConfigData[cardId][1].stars, UDataSupport.Instance.GetItemCount(cardId) > 0);
    }

    public void OnClickCard()
    {
        ManualCardSound.Play(cardId);
        ManualPanel.Instance!.simplePanel.OpenAt(cardId);
    }
}
