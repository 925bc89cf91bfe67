namespace Game.Screens;

/// <summary>A row with one chance: that of a whole kind of reward, or of a single item.</summary>
public sealed class SummonChanceRow : Component
{
    public Text? txt_name;
    public Text txt_chance;
    public RewardItem? item;

    public void Show(string name, double share)
    {
        txt_name!.text = name;
        ShowShare(share);
    }

    public void Show(BoxAttr lot, double share)
    {
        item!.Init(lot.itemId, 0, "", RewardItem.UsualSize, true);
        if (item.txt_num is { } count)
        {
            var most = Math.Max(lot.minNum, lot.maxNum - 1);
            count.Object.SetActive(most > 1);
            count.text = lot.minNum == most ? Texts.Of(most) : $"{Texts.Of(lot.minNum)}-{Texts.Of(most)}";
        }
        ShowShare(share);
    }

    private void ShowShare(double share) => txt_chance.text = $"{share * 100:0.##}%";
}
