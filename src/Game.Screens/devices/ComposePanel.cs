namespace Game.Screens;

/// <summary>The window in which five pieces of a metal become one of the next.</summary>
public sealed class ComposePanel : Component
{
    /// <summary>The tabs, from iron to adamant.</summary>
    public ComposeItem[] Items = [];
    /// <summary>Shown for iron, which can't be made here: only its amount.</summary>
    public SceneObject Max;
    public SceneObject NotMax;
    public SceneObject btn_make;
    public Text Num1;
    public Text Num2;
    public Text Num3;
    public Text Num4;

    private static UDataSupport Store => UDataSupport.Instance;
    private static DevicesPanelNew Screen => DevicesPanelNew.Instance!;

    public void HideAllComposePanelKuang()
    {
        foreach (var tab in Items) tab.obj_kuang!.Hide();
    }

    public void OnClickClose() => Screen.HeChengPanel.Hide();

    public void OnClickCompose() => MakeMetals(1);

    public void OnClickComposeAll() => MakeMetals(Screen.Items[0].Num / MetalMaking.MetalsPerUpgrade);

    /// <summary>Makes <paramref name="count"/> pieces, or none if there isn't enough material for all of them.</summary>
    private static void MakeMetals(int count)
    {
        var material = Screen.Items[0];
        var product = Screen.Items[1].itemID;
        if (material.Num < MetalMaking.MetalsPerUpgrade || !MetalMaking.Make(product, count))
        {
            Tip.Show("数量不足");
            material.RefreshItem(product);
            return;
        }
        SoundManager.Play("device.hammer");
        material.RefreshItem(product);
        Tip.Show(Language.Of("获得{0}{1}个", Language.Of(Store.GetItemName(product)), Texts.Of(count)), "");
    }
}
