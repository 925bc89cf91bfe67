namespace Game.Screens;

/// <summary>Commands with which developers change their own game: "item_value_command".</summary>
public static class TestCommand
{
    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>Returns false for text that is no command, or for a command that can't be carried out.</summary>
    public static bool Run(string text)
    {
        if (text.Split('_') is not [var idText, var valueText, var commandText]) return false;
        if (!int.TryParse(idText, out var itemId)) return false;
        if (!int.TryParse(valueText, out var value)) return false;
        if (!int.TryParse(commandText, out var command)) return false;
        switch (command)
        {
            case 1: return SetLevel(itemId, value);
            case 2:
                Store.OpenLevel(value);
                Tip.Show(Language.Of("关卡已解锁到第{0}关", value));
                return true;
            case 3:
                Profile.ResChallengeTimes = new int[3];
                Profile.EquipLevelTime = 0;
                Tip.Show("副本次数已被重置");
                return true;
            case 4 or 5:
                Profile.SetBoolSeverTime(command - 4);
                Tip.Show(command == 4 ? "时间已更改为本地时间" : "时间已更改为服务器时间");
                return true;
            case 6:
                foreach (var power in MainPanel.Instance!.topPower) Store.AddItemCount(power.itemId, power.num);
                Tip.Show("高战力物品已解锁");
                return true;
            case 7:
                if (World.First<Dravo.Tool.DravoToolView>() is { } logView) logView.Enabled = value != 0;
                return true;
            case 8:
                Profile.savePassEndlessChapter = value - 1;
                Profile.saveHisPassEndless = 0;
                Tip.Show(Language.Of("卡多斯帝国解锁到{0}关", value));
                return true;
            default:
                GiveItem(itemId, value);
                return true;
        }
    }

    private static bool SetLevel(int itemId, int level)
    {
        if (UDataManager.GetValueById<UDataItem>(itemId) is not { } row) return false;
        if (ItemRange.IsCard(itemId))
        {
            if (!Profile.GetCardIndexDic(isEquip: true).TryGetValue(itemId, out var copyIndices) || copyIndices.Count == 0) return false;
            foreach (var copyIndex in copyIndices) Store.UpgradeCardLevel(itemId, copyIndex, level);
        }
        else
        {
            Store.UpgradeItemLevel(itemId, level);
        }
        Tip.Show(Language.Of("{0}升级到了{1}级", Language.Of(row.name), level));
        return true;
    }

    private static void GiveItem(int itemId, int count)
    {
        if (UDataManager.GetValueById<UDataItem>(itemId) == null)
        {
            Tip.Show("对应Id的物品不存在，请检查！！！");
            return;
        }
        Store.AddItemCount(itemId, count);
        GiftCodes.Begin(itemId);
        GetNewPanel.Show(new RewardAttr[] { new(itemId, count) }, null);
    }
}
