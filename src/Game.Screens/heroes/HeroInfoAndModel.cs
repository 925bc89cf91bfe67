namespace Game.Screens;

/// <summary>A hero's model with name, rank, and power against other players.</summary>
public sealed class HeroInfoAndModel : Component
{
    public UIModelItem uiModelItem;
    public Image grade;
    public Text name;
    public NumRoll power;

    public void Show(int itemId)
    {
        Object.Show();
        uiModelItem.ShowUIModel(itemId, index: -1, async: false);
        // A hero in a skin has another model.
        uiModelItem.dir_uiModel.GetValueOrDefault(uiModelItem.curUIModelId)?.Get<UIRole>()?.SetModelAnim(ModelAnimType.UiIdle, onlyIdle: true);
        // Show the rank that the hero fights with, even if the hero is only on trial.
        ImageUtil.SetSprite(grade, DataManager.player_DCBAS_Big + UDataSupport.Instance.GetPlayerQuality(itemId));
        name.text = UDataManager.GetValueById<UDataItem>(itemId)?.name ?? "";
        power.Show(DataManager.Instance.GetPvpPower(itemId, IspvpPlayer: false, Index: 0), fromZero: false);
    }

    public void Hide() => Object.Hide();
}
