namespace Game.Data;

/// <summary>A drop plan, parsed from its text.</summary>
public sealed class DropConfig
{
    public string configName = "普通BOSS掉落方案";
    public int configId;
    public string des = "掉落类型：随机  掉落ID为随机库ID，掉落数量为随机库中选择掉落物数量。\n"
        + "掉落类型：指定 掉落ID为物品ID，掉落预制体数量为1，掉落数量为其中包含预制体数量.其预制体默认为EnemyDrop_0";
    public DropConfigData[] datas = [];
}
