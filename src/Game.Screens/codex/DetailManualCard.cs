namespace Game.Screens;

public sealed class DetailManualCard : Component
{
    public CardFace face;
    public SceneObject obj_chosen;

    public int cardId { get; private set; }

    public void Init(int cardId)
    {
        this.cardId = cardId;
        face.Show(cardId, ConfigData.Instance.cardConfigData[cardId][1].stars, UDataSupport.Instance.GetItemCount(cardId) > 0);
    }

    public void OnClickCard()
    {
        ManualCardSound.Play(cardId);
        GetInParents<DetailManualPanel>(true)!.RefreshCardDetailInfo(cardId);
    }
}
