namespace Game.Framework;

/// <summary>The messages that the bridges to the publisher show to the player. A game can replace them.</summary>
public class ULanguageInf
{
    public virtual string getInvalidTip() => Language.Of("无效的操作");
    public virtual string getNetErrorTip() => Language.Of("网络异常，请检查你的网络！");
    public virtual string getActivityNotOpenTip() => Language.Of("活动暂未开启，敬请期待");
    public virtual string getAddItemTip(int itemId, string name, int num) => Language.Of("恭喜你获得{0} x {1}", name, num);
    public virtual string getUpgradeTip(int itemId, string name, int num) => Language.Of("恭喜你升级 {0} x {1}级", name, num);
    public virtual string getOpenLevelTip(int num) => Language.Of("恭喜你解锁关卡到 {0}", num);
    public virtual string getOpenAllLevelTip() => Language.Of("恭喜你解锁所有关卡");
    public virtual string getCostItemTip(int itemId, string name, int num) => Language.Of("消耗 {0} x {1}", name, num);
    public virtual string getSensitivewordTip() => Language.Of("用户名带有敏感词，请重新输入！");
}
