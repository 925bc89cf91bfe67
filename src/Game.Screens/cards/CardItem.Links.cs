namespace Game.Screens;

/// <summary>How a card shines while a link in which it takes part is shown.</summary>
public sealed partial class CardItem
{
    private const float EffectSeconds = 3;

    public SceneObject? obj_effect;
    /// <summary>The variants of the light; a link uses one of them.</summary>
    public AutoHideLink[] obj_EffectArray = [];

    public void CheckEffect(int link)
    {
        ShowEffect(-1);
        if (Slots.curDic_LinkCard.GetValueOrDefault(link)?.Exists(card => card.cardId == cardId) == true) ShowEffect(link);
    }

    /// <summary>-1 puts the light out.</summary>
    public void ShowEffect(int linkId)
    {
        if (obj_effect == null) return;
        OpenEffect(linkId switch
        {
            >= 0 and <= 5 => linkId,
            9 => 3,
            6 or 7 or 8 or 10 => 6,
            _ => -1,
        });
        obj_effect.SetActive(linkId != -1);
    }

    private void OpenEffect(int id)
    {
        for (var i = 0; i < obj_EffectArray.Length; i++)
        {
            obj_EffectArray[i].curLife = i == id ? EffectSeconds : 0;
            obj_EffectArray[i].Object.SetActive(i == id);
        }
    }
}
