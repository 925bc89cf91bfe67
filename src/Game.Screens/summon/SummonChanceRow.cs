namespace Game.Screens;

/// <summary>A row with one chance: that of a whole kind of reward, or of a single item.</summary>
public sealed class SummonChanceRow : Component
{
    public Text? txt_name;
    public Text txt_chance;
    public RewardItem? item;

    public void Show(string name, double probability)
    {
        txt_name!.text = name;
        ShowProbability(probability);
    }

    public void Show(BoxAttr boxItem, double probability)
    {
        item!.Show(boxItem.itemId, count: 0);
        if (item.txt_num is { } count)
        {
            var maxCount = Math.Max(boxItem.minNum, boxItem.maxNum - 1);
            count.Object.SetActive(maxCount > 1);
            count.text = boxItem.minNum == maxCount ? Texts.Of(maxCount) : $"{Texts.Of(boxItem.minNum)}-{Texts.Of(maxCount)}";
        }
        ShowProbability(probability);
    }

    private void ShowProbability(double probability) => txt_chance.text = $"{probability * 100:0.##}%";
}
